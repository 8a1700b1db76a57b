/** The names that the service script publishes. */
// biome-ignore format: a table of names reads better in full lines.
export const serviceNamespaces = {
  commu: [
    'IHttp', 'AjaxHttp',
  ],
  addr: [
    'Address', 'IAddressService', 'LocalAddressService', 'RestAddressService',
  ],
  iden: [
    'IdentifyService',
  ],
  gdb: [
    'FeatureClassDes', 'QueryFilter', 'QueryOutput', 'SpatialFilter', 'SpatialRel', 'BufferInput',
    'BufferOutput', 'IBufferService', 'IFeatureClassDesService', 'IFeatureClassService',
    'RestBufferService', 'RestFeatureClassDesService', 'RestFeatureClassService',
  ],
  geocoder: [
    'IGeoCoderService', 'IPlaceSearchService', 'RestGeoCoderService', 'RestPlaceSearchService',
  ],
  network: [
    'RouteParameters', 'ClosestFacilityParameters', 'ServiceAreaParameters', 'RoadInfo',
    'RouteResult', 'ClosestFacilityResultItem', 'ClosestFacilityResult', 'ServiceAreaResultItem',
    'ServiceAreaResult', 'INetworkAnalysisService', 'RestNetworkAnalysisService',
  ],
  plot: [
    'PlotSchemaSummary', 'PlotSchema', 'IPlotService', 'RestPlotService',
  ],
  topo: [
    'TopologicalRelationType', 'TopologicalRelation', 'RestTopologicalRelationService',
    'RestTopologicalOperatorService', 'CutResult', 'ITopologicalRelationService',
    'ITopologicalOperatorService',
  ],
  cut: [
    'ICutLayerService', 'CutVectorLayerService', 'CutRasterLayerService',
  ],
  cont: [
    'MessageType', 'Message', 'PlotMessage', 'TextMessage', 'ImageMessage', 'MapMessage',
    'UrlMessage', 'FileMessage', 'MessageVisitor', 'MeetingMember', 'Meeting', 'MeetingSummary',
    'MeetingSummaries', 'ConsultHub', 'IConsultService', 'ConsultServiceCallback',
    'ConnectStateObserver', 'HubConsultService', 'IConsultQueryService', 'RestConsultQueryService',
  ],
  file: [
    'IFileService', 'RestFileService',
  ],
};
