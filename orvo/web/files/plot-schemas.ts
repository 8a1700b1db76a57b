import { interfaceOf } from '../../core/interface-of';
import { list, optional, own, record } from '../../core/record';
import type { PlotElement } from '../../elements';
import { wholly } from '../address';
import { type Failure, type Success, tell } from '../ask';
import { get, post, rebuilt, remove } from '../call';
import { callbackClient } from '../callback-client';

/** The plot elements that a user stored under a name. */
export class PlotSchema extends record({
  $type: 'PlotSchema',
  id: optional<string>(),
  name: optional<string>(),
  userId: optional<string>(),
  createTime: own<Date | null>(() => null),
  elements: own(list<PlotElement>),
}) {
  addElement(element: PlotElement) {
    this.elements.push(element);
  }

  getCount(): number {
    return this.elements.length;
  }

  getElement(index: number): PlotElement | undefined {
    return this.elements[index];
  }
}

/** An entry in the list of a user's schemas. */
export class PlotSchemaSummary extends record({
  $type: 'PlotSchemaSummary',
  name: own<string | null>(() => null),
  createTime: own<Date | null>(() => null),
  id: own<string | null>(() => null),
}) {}

/** Links what has arrived: the tools that edit a symbol find it by its parts. */
function linked(schema?: PlotSchema) {
  for (const element of schema?.elements ?? []) element?.reset?.();
  return schema;
}

export class IPlotService extends interfaceOf('list', 'save', 'load', 'delete') {}

/** Stores users' plot schemas. */
export class RestPlotService extends callbackClient(IPlotService, {
  list: (userId: string, beginTime: string, endTime: string) =>
    get(
      'history',
      { userId, beginTime: wholly(beginTime), endTime: wholly(endTime) },
      rebuilt<PlotSchemaSummary[]>,
    ),
  save: (schema: PlotSchema) => post('', {}, schema),
  load: (schemaId: string) => get('', { schemaId }, linked),
}) {
  delete(schemaId: string, success?: Success<void>, failure?: Failure) {
    tell(
      this,
      remove('', { schemaId }),
      () => success?.(),
      () => failure?.(),
    );
  }
}
