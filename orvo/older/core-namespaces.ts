/** The names that the core script publishes, in the order in which the class table is filled. */
// biome-ignore format: a table of names reads better in full lines.
export const coreNamespaces = {
  geom: [
    'Geometry', 'GeometryType', 'Envelope', 'Point', 'Curve', 'PolyCurve', 'Segment', 'Path',
    'Polygon', 'MultiPolygon', 'Polyline', 'Line', 'Ring', 'Geometrycollection', 'Pointcollection',
    'SpatialReference', 'Circle', 'Ellipse', 'Square', 'GeometryFormatter', 'GeometryFactory',
    'MultiPoint', 'GeometryBag',
  ],
  format: [
    'GmlFormat', 'IGmlFormat',
  ],
  feac: [
    'FeatureConvertor', 'IFeatureConvertor',
  ],
  geoc: [
    'GeometryConvertor', 'EngineGeometryConvertor', 'IGeometryConvertor',
  ],
  ele: [
    'ElementBase', 'Element', 'CompositeElement', 'PlotElement', 'Attribute', 'AttributeSet',
  ],
  ext: [
    'Legend', 'LegendItem', 'LegendWare', 'LocationService', 'MeasureService', 'ProjectService',
    'Tooltip', 'TooltipWare', 'Overlay', 'EngineMeasureService', 'EngineProjectService',
    'EngineTooltipWare', 'EngineOverlayWare', 'OverlayWare', 'IMeasureService', 'IProjectService',
    'ITooltipWare', 'IOverlayWare',
  ],
  lys: [
    'ILayer', 'Vectorlayer', 'TileType', 'TileLayer', 'VectorTileLayer', 'LayerType', 'LayerCreator',
    'CanvasLayer', 'CanvasLayerExt', 'ElementLayer', 'ElementLayerExt', 'FeatureLayer',
    'ImageLayer', 'ClusterLayer', 'GroupLayer', 'PatternLayer', 'CanvasContainer', 'Graphic',
    'GraphicSelectionSet', 'Heat', 'HeatMapLayer', 'EngineHeatMapLayer', 'EngineVectorLayer',
    'EngineTileLayer', 'EngineVectorTileLayer', 'EngineFeatureLayer', 'EngineFeatureRenderLayer',
    'EngineLayerCreator', 'EngineImageLayer', 'EngineElementLayer', 'EngineClusterLayer',
    'EnginePatternLayer', 'EngineCanvasLayer', 'EngineGroupLayer', 'EngineUpdateElement',
    'IHeatMapLayer', 'IVectorLayer', 'ITileLayer', 'IFeatureLayer', 'IFeatureRenderLayer',
    'ILayerCreator', 'IImageLayer', 'IElementLayer', 'IClusterLayer', 'IPatternLayer',
    'ICanvasLayer', 'IUpdateElement',
  ],
  syms: [
    'Color', 'FillSymbol', 'LineSymbol', 'MarkerSymbol', 'SimpleLinesymbol', 'LineCombinedsymbol',
    'SimpleFillsymbol', 'SimpleMarkersymbol', 'Symbol', 'Picturemarkersymbol', 'MixSymbol',
    'TextSymbol', 'CurrencySymbol', 'SymbolTable', 'Vectormarkersymbol',
  ],
  carto: [
    'PatternType', 'Pattern', 'TextStyle', 'TextLabel', 'PictureLabel', 'NorthArrow', 'StatChart',
    'ScaleBar', 'LegendLabel', 'FeatureRenderer', 'PieChart', 'BarChart', 'LineChart',
    'ChartRenderer', 'ClassBreaksRenderer', 'DotDensityRenderer', 'SimpleRenderer',
    'UniqueValueRenderer', 'Feature', 'VectorTileRenderer', 'SimpleVectorTileRenderer',
  ],
  symc: [
    'SymbolConvertor', 'EngineSymbolConvertor', 'ISymbolConvertor',
  ],
  fea: [
    'Feature', 'FeatureSet', 'FeatureFormatter', 'Field', 'Fields', 'Value',
  ],
  maps: [
    'Map', 'EngineMap', 'OverviewMapControl', 'PageLayout', 'EnginePageLayout', 'IMap',
    'IPageLayout',
  ],
  ani: [
    'Animator', 'EngineAnimator', 'AnimationPlayer', 'EngineAnimationPlayer', 'SimpleFlashParameter',
    'PictureFlashParameter', 'SpreadWaterRippleParameter', 'SpreadEarthQuakeParameter',
    'SimpleSlideParameter', 'PictureSlideParameter',
  ],
  cmd: [
    'CommandBase', 'CommandManager', 'ToolBase', 'CommandNotify',
  ],
  stat: [
    'ElementStatistics', 'GroupStatInput', 'GroupStatOutput', 'KindCell', 'KindGroup', 'KindItem',
    'KindRow', 'KindStatInput', 'KindStatItem', 'KindStatOutput', 'StatField', 'StatInput',
    'PlotStatistics', 'StatItem', 'StatOutput', 'StatRow', 'StatWay',
  ],
  algm: [
    'Plot', 'PlotAlgorithm', 'BeelineArrowAlgorithm', 'SlightnessArrowProperty',
    'CurveArrowAlgorithm', 'DoubleArrowAlgorithm', 'ShockWayProperty', 'SwallowTailArrowAlgorithm',
    'MultiArrowAlgorithm', 'SimpleArrowAlgorithm', 'PolylineAlgorithm', 'CircleAlgorithm',
    'PolygonAlgorithm', 'EllipseAlgorithm', 'RectangleAlgorithm', 'Exactpolygonproperty',
    'SectorAlgorithm', 'ArcAlgorithm', 'CurveAlgorithm', 'CloseCurveAlgorithm', 'CamberAlgorithm',
    'Point', 'PointAlgorithm', 'ProjectAlgorithm', 'AirWayAlgorithm', 'CannonAlgorithm',
    'ArtilleryManenCampmentAlgorithm', 'ArsenalAlgorithm', 'AntiairCraftForcesAlgorithm',
    'ExpertProtectAlgorithm', 'ArmyAlgorithm', 'FireProtectAlgorithm', 'MedicalCureAlgorithm',
    'PowerRepairAlgorithm', 'ProChymicAlgorithm', 'ProSuccorAlgorithm', 'AttackOrderAlgorithm',
    'AttackTurnDefend2Algorithm', 'AirMobileAlgorithm', 'AbatisAlgorithm',
    'MusketerByTankAlgorithm', 'ArtilleryAlgorithm', 'AttackTurnDefend1Algorithm',
    'AttackTurnDefend3Algorithm', 'RecceSearchAlgorithm', 'RendezvousArea1Algorithm',
    'RendezvousArea2Algorithm', 'RendezvousArea3Algorithm', 'RendezvousArea4Algorithm',
    'OriginalBirthAlgorithm', 'SeaMobileAlgorithm', 'StakeAlgorithm', 'UnderProp2Algorithm',
    'UnderProp3Algorithm', 'ImportantPlaceAlgorithm', 'CurrentTaskLineAlgorithm',
    'LatterTaskLineAlgorithm', 'TankAttackAlgorithm', 'MusketryAlgorithm', 'NavalShipsAlgorithm',
    'PatrollerAlgorithm', 'TankAndMusketerAlgorithm', 'MissileMarchAlgorithm',
    'PedrailColumnAlgorithm', 'PolygonTextAlgorithm', 'PipeLayingAlgorithm', 'RailageAlgorithm',
    'RoundsLineAlgorithm', 'CommunicateLineAlgorithm', 'PatrolLineAlgorithm',
    'WarBoundaryAlgorithm', 'FinderLineAlgorithm', 'FixedPipeLayingAlgorithm',
    'LandMobileAlgorithm', 'ForbidFlyLineAlgorithm', 'LineAbatis3Algorithm', 'LineAbatis2Algorithm',
    'LineAbatis1Algorithm', 'LaighStakeAlgorithm', 'HighWayAlgorithm',
    'HelicopterTransportAlgorithm', 'WaterageAlgorithm', 'MotorbikeTeamAlgorithm', 'Disguise',
    'Rescue', 'MedicalTeam', 'PreventionTeam', 'SecurityBlockade', 'ComunicateTeam',
    'FirefightingTeam', 'MaterialSupport', 'ElectricRepairTeam', 'WaterwayRepairTeam',
    'PipelineRepairTeam', 'GaspipeRepairTeam', 'RailroadRepairTeam', 'HighwayRepairTeam',
    'BridgeRepairTeam', 'TransportTeam', 'CivildefenseTeam', 'CivildefenseReserveTeam',
    'RescueReserveTeam', 'MedicalReserveTeam', 'PreventionReserveTeam', 'SecurityBlockadeReserver',
    'ComunicateReserveTeam', 'TransportReserveTeam', 'FirefightingReserve', 'DisguiseReserveTeam',
    'MaterialSupportReserve', 'AirDefenseLineCountyPropety', 'AirDefenseLineDistrictPropety',
    'AirDefenseLineRegionPropety', 'AirDefenseLineStreetPropety', 'AirDefenseLineResidentPropety',
    'MarchOnFootPropety', 'MarchOnMotorPropety', 'DeliveryWayPropety', 'MarchControlPropety',
    'ChuMarchControlPropety', 'DiaoMarchControlPropety', 'ChongMarchControlPropety',
    'ReceivingTeamPropety', 'TelecoCable', 'UnderWatercable', 'UnderGroundCable', 'AerialCable',
    'CoaxialCable', 'TelecoCable1', 'UnderWatercable1', 'UnderGroundCable1', 'AerialCable1',
    'AerialCommunicationOpenwire2', 'AerialCommunicationOpenwire12', 'ArmyRendezvousAreaPropety',
    'TankRendezvousAreaPropety', 'MyRendezvousAreaPropety', 'MissilePropety',
    'ArtilleryMarchPropety', 'AirDefendMarchPropety', 'CoveredWireLine2', 'CoveredWireLine3',
    'CompletedStreetAlgorithm', 'UnestablishedStreetAlgorithm', 'PlanningStreetAlgorithm',
    'NucleusAirExplodeCircleAlgorithm', 'NucleusGroundExplodeCircleAlgorithm',
    'RadioactiveGroundInjuryAreaAlgorithm', 'PollutedAreaAlgorithm', 'PoisonCloudHazardAlgorithm',
    'BlockadeLineAlgorithm', 'EvacuateAlgorithm', 'WithdrawAlgorithm',
  ],
};

/** Members that are there only once the module `gis` has run. */
export const lateMembers = {
  lys: ['ImageType', 'IGroupLayer', 'IVectorlayer', 'FeatureRenderLayer', 'VectorLayer'],
  algm: ['TankMusColumnAlgorithm', 'TrenchAlgorithm'],
};
