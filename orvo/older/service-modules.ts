/** The modules of the service script; `readModules` tells how to read the lines. */
export const serviceModules = `
  nothing: http promise
  classUtil http promise: ajaxhttp
  nothing: address addressservice queryfilter
  classUtil addressservice queryfilter address: localaddressservice
  classUtil addressservice queryfilter: restaddressservice
  nothing: bufferinput bufferoutput featureclassdes queryoutput
  classUtil queryfilter: spatialfilter
  nothing: spatialrel featureclassdesservice featureclassservice bufferservice
  classUtil bufferservice: restbufferservice
  classUtil featureclassdesservice: restfeatureclassdesrservice
  classUtil featureclassservice: restfeatureclassservice
  nothing: baserouteparameters
  classUtil baserouteparameters: routeparameters closestfacilityparameters serviceareaparameters
  nothing: roadinfo routeresult closestfacilityresultitem closestfacilityresult
    servicearearesultitem servicearearesult networkanalysisservice
  classUtil networkanalysisservice: restnetworkanalysisservice
  nothing: plotschema plotschemasummary plotservice
  classUtil plotservice: restplotservice
  nothing: fields field value geometrytype geometry feature enumspatialreference
  classUtil geometry: envelope point curve
  nothing: pointcollection
  classUtil curve: path
  classUtil geometry: geometrycollection
  classUtil curve: polycurve
  classUtil polycurve: polyline
  classUtil path: ring
  classUtil polycurve: polygon multipolygon
  nothing: geometryformatter featureformatter
  featureformatter: identifyservice
  nothing: topologicalrelationservice
  classUtil topologicalrelationservice: resttopologicalrelationservice
  nothing: topologicalrelationtype topologicalrelation topologicaloperatorservice
  classUtil topologicaloperatorservice: resttopologicaloperatorservice
  nothing: cutresult geocoderservice placesearchservice
  classUtil geocoderservice: restgeocoderservice
  classUtil placesearchservice: restplacesearchservice
  nothing: cutlayerservice
  classUtil cutlayerservice spatialrel spatialfilter: cutvectorlayerservice
  classUtil cutlayerservice: cutrasterlayerservice
  nothing: messagetype
  guid messagetype: message
  classUtil message messagetype: plotmessage textmessage imagemessage mapmessage urlmessage
    filemessage
  nothing: meetingmember meeting meetingsummary meetingsummaries consultqueryservice consultservice
    consultservicecallback consulthub connectstateobserver
  classUtil consultservice consultservicecallback consulthub: hubconsultservice
  nothing: messagevisitor
  classUtil consultqueryservice: restconsultqueryservice
  nothing: fileservice
  classUtil fileservice: restfileservice
`;
