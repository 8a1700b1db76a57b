/** The modules of the command script; `readModules` tells how to read the lines. */
export const commandModules = `
  nothing: expcommandname
  classUtil commandbase: command
  classUtil command: activeviewcommand clearlayerscommand compositecommand
  classUtil compositecommand: compositeclearscommand
  classUtil command: cancelselectedcommand deletegraphiccommand
  classUtil deletegraphiccommand: deleteelementcommand deletefeaturecommand
  classUtil toolbase command: tool
  classUtil tool: drawedittool
  nothing: geometrybuilder
  classUtil tool expcommandname: drawtool
  classUtil tool: selecttool
  classUtil selecttool: selectelementtool selectfeaturetool selectrenderfeaturetool
  classUtil command: toggleviewcommand
  classUtil tool: nooptool
  classUtil toolbase command: pagelayouttool
  classUtil selecttool: selectmultitool
  nothing: queryfilter
  classUtil queryfilter: spatialfilter
  nothing: spatialrel
  classUtil drawtool expcommandname: buffertool
  classUtil selectelementtool: selectbufferelementtool
  classUtil selectfeaturetool: selectbufferfeaturetool
  classUtil clearlayerscommand expcommandname: clearbufferresultcommand
  classUtil command: exportmapcommand exportmappdfcommand fullextentcommand
  classUtil drawtool expcommandname: measuretool
  classUtil tool expcommandname: identifyelementtool
  classUtil selectfeaturetool: identifyfeaturetool
  classUtil selectrenderfeaturetool: identifyrenderfeaturetool
  command classUtil: zoomincommand zoomoutcommand
  classUtil drawtool expcommandname: heatmaptool
  classUtil clearlayerscommand expcommandname: clearheatmapcommand
  ol classUtil command olclusterlayer: clusterlayercommand
  classUtil clearlayerscommand expcommandname: clearclustercommand
  classUtil command expcommandname: clearoverlaycommand overlaywarecommand
  classUtil drawtool expcommandname: addoverlaytool
  classUtil selectelementtool: bringelementtoptool sendelementbottomtool
  nothing: networkdrawtype
  classUtil drawtool: networktool
  nothing: baserouteparameters
  classUtil baserouteparameters: routeparameters
  classUtil networktool routeparameters expcommandname: routetool
  classUtil clearlayerscommand expcommandname: clearnetworkcommand
  classUtil baserouteparameters: closestfacilityparameters
  classUtil networktool closestfacilityparameters expcommandname: closestfacilitytool
  classUtil baserouteparameters: serviceareaparameters
  classUtil networktool serviceareaparameters expcommandname: serviceareatool
  nothing: facility
  classUtil facility: facilityschema
  classUtil facilityschema facility: facilityprovider
  classUtil clearlayerscommand: plotclearcommand
  classUtil deleteelementcommand: plotdeletecommand
  nothing: editmode
  classUtil tool editmode expcommandname: plotedittool
  nothing: plotplugin
  classUtil tool expcommandname: plottool
  classUtil activeviewcommand: plotmanagercommand
  classUtil command: plotschemasavecommand plotschemalistcommand plottypestatisticcommand
    plotattributestatisticcommand symboleditcommand
  nothing: legendbuilder
  classUtil legendbuilder: defaultlegendbuilder
  nothing: device deviceplayer
  classUtil deviceplayer: deviceplayerimpl
  nothing: deviceposition deviceprovider devicetrackor
  classUtil devicetrackor: devicetrackorimpl
  nothing: commandname
  classUtil command: createmeetingcommand joinmeetingcommand managemeetingcommand
  nothing: messagehandler meetinghandler messagevisitor messagetype
  classUtil messagevisitor: addmessagevisitor
  guid messagetype: message
  classUtil message: textmessage
  classUtil messagevisitor: removemessagevisitor updatemessagevisitor
  nothing: consultstatus consultvisitor
`;
