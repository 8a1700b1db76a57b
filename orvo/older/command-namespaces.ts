/** The names that the command script publishes. */
// biome-ignore format: a table of names reads better in full lines.
export const commandNamespaces = {
  cmds: [
    'CommandNames', 'ActiveViewCommand', 'CancelSelectedCommand', 'ClearLayersCommand', 'Command',
    'CompositeClearsCommand', 'CompositeCommand', 'DeleteElementCommand', 'DeleteFeatureCommand',
    'DeleteGraphicCommand', 'DrawEditTool', 'DrawTool', 'GeometryBuilder', 'NoopTool',
    'PageLayoutTool', 'SelectElementTool', 'SelectFeatureTool', 'SelectRenderFeatureTool',
    'SelectMultiTool', 'SelectTool', 'ToggleViewCommand', 'Tool', 'BufferTool',
    'SelectBufferElementTool', 'SelectBufferFeatureTool', 'ClearBufferResultCommand',
    'ExportMapCommand', 'ExportMapPDFCommand', 'FullExtentCommand', 'MeasureTool',
    'IdentifyElementTool', 'IdentifyFeatureTool', 'IdentifyRenderFeatureTool', 'ZoomInCommand',
    'ZoomOutCommand', 'HeatMapTool', 'ClearHeatMapCommand', 'ClusterLayerCommand',
    'ClearClusterCommand', 'ClearOverlayCommand', 'OverlayWareCommand', 'AddOverlayTool',
    'BringElementTopTool', 'SendElementBottomTool', 'RouteTool', 'ClearNetworkCommand',
    'ClosestFacilityTool', 'ServiceAreaTool', 'NetworkTool', 'PlotTool', 'PlotEditTool',
    'PlotPlugin', 'PlotClearCommand', 'PlotDeleteCommand', 'SymbolEditCommand',
    'CreateMeetingCommand', 'JoinMeetingCommand', 'ManageMeetingcommand',
  ],
  models: [
    'Facility', 'FacilitySchema', 'FacilityProvider', 'LegendBuilder', 'DefaultLegendBuilder',
    'MessageHandler', 'MeetingHandler', 'AddMessageVisitor', 'RemoveMessageVisitor',
    'UpdateMessageVisitor', 'ConsultStatus', 'ConsultVisitor', 'Device', 'DevicePlayer',
    'DevicePlayerImpl', 'DevicePosition', 'DeviceProvider', 'DeviceTrackor', 'DeviceTrackorImpl',
  ],
};

/** Members that are there only once the module `commands` has run. */
export const lateMembers = {
  cmds: [
    'PlotManagerCommand',
    'PlotSchemaSaveCommand',
    'PlotSchemaListCommand',
    'PlotTypeStatisticCommand',
    'PlotAttributeStatisticCommand',
  ],
};
