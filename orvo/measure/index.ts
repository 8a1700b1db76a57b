/** Projecting and measuring on the device. */

export { IMeasureService } from './i-measure-service';
export { IProjectService } from './i-project-service';
export { MeasureService } from './measure-service';
export { ProjectService } from './project-service';
