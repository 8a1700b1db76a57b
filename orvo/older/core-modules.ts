/** The modules of the core script; `readModules` tells how to read the lines. */
export const coreModules = `
  nothing: guid patterntype gmath enumspatialreference geometrytype geometry classUtil
  classUtil geometry: envelope point curve
  classUtil curve: segment line
  nothing: pointcollection
  classUtil geometry: geometrycollection
  classUtil curve: path
  classUtil path: ring
  classUtil curve: polycurve
  classUtil polycurve: polyline polygon multipolygon
  classUtil geometry: circle ellipse square
  nothing: geometryformatter
  classUtil geometrycollection: multipoint geometrybag
  nothing: geometryfactory geometryconvertor
  ol classUtil geometryconvertor: enginegeometryconvertor
  nothing: featureconvertor fields field value feature featureset
  ol classUtil featureconvertor: enginefeatureconvertor
  nothing: gmlformat
  ol classUtil gmlformat: enginegmlformat
  nothing: color linestyle symbol
  classUtil symbol: linesymbol markersymbol fillsymbol
  classUtil linesymbol: simplelinesymbol
  classUtil symbol: linecombinedsymbol
  classUtil fillsymbol: simplefillsymbol
  classUtil markersymbol: simplemarkersymbol picturemarkersymbol textsymbol
  classUtil symbol: currencysymbol mixsymbol
  classUtil markersymbol: vectormarkersymbol
  nothing: symboltable
  guid patterntype: pattern
  nothing: textstyle
  classUtil pattern patterntype: textlabel picturelabel northarrow scalebar
  nothing: statchart
  classUtil pattern patterntype: legendlabel
  nothing: featurerenderer
  classUtil statchart: piechart barchart linechart
  nothing: legend legenditem
  ol classUtil featurerenderer: chartrenderer
  classUtil featurerenderer: classbreaksrenderer
  nothing: layertype
  classUtil featurerenderer: dotdensityrenderer simplerenderer uniquevaluerenderer
  nothing: vectortilerenderer
  classUtil vectortilerenderer: simplevectortilerenderer
  nothing: renderfeature plotstatistics statinput statway
  classUtil statinput: groupstatinput kindstatinput
  nothing: statoutput
  classUtil statoutput: groupstatoutput kindstatoutput
  nothing: kindcell kindrow statrow statfield
  classUtil plotstatistics: elementstatistics
  nothing: kindgroup kinditem kindstatitem statitem symbolconvertor hashmap
  ol classUtil symbolconvertor hashmap: enginesymbolconvertor
  nothing: attributeset
  guid attributeset: elementbase
  classUtil elementbase guid: element
  classUtil elementbase: compositeelement
  nothing: plot
  classUtil compositeelement plot attributeset: plotelement
  nothing: attribute graphic graphicselectionset tiletype imagetype layercreator layer
  classUtil layer: vectorlayer tilelayer vectortilelayer elementlayer featurelayer imagelayer
    clusterlayer
  nothing: heat
  classUtil layer: heatmaplayer
  ol classUtil heatmaplayer: engineheatmaplayer
  classUtil layer: patternlayer
  ol classUtil tilelayer: enginetilelayer
  ol classUtil vectortilelayer: enginevectortilelayer
  ol: engineaddelement
  nothing: engineremoveelement
  ol: highlightelement engineupdateelement
  nothing: selecteditelement selectelement unselecteditelement
  ol classUtil elementlayer engineaddelement engineremoveelement highlightelement engineupdateelement
    selecteditelement selectelement unselecteditelement: engineelementlayer
  classUtil engineelementlayer: engineelementlayerext
  classUtil engineelementlayer: enginecanvaslayer
  classUtil engineelementlayerext: enginecanvaslayerext
  ol: highlightgeometry
  classUtil vectorlayer highlightgeometry: enginevectorlayer
  ol classUtil imagelayer: engineimagelayer
  ol classUtil engineelementlayer clusterlayer: engineclusterlayer
  classUtil layer: grouplayer
  ol classUtil grouplayer: enginegrouplayer
  ol classUtil patternlayer: enginepatternlayer
  ol classUtil featurelayer: enginefeaturelayer
  classUtil enginefeaturelayer: enginefeaturerenderlayer
  classUtil layercreator: enginelayercreator
  nothing: featureformatter map
  ol classUtil map: enginemap
  nothing: overviewmapcontrol pagelayout
  ol classUtil pagelayout: enginepagelayout
  nothing: legendware locationservice measureservice projectservice
  guid: tooltip
  nothing: tooltipware
  classUtil measureservice: enginemeasureservice
  ol classUtil projectservice: engineprojectservice
  ol classUtil tooltipware: enginetooltipware
  nothing: overlayware
  ol classUtil overlayware: engineoverlayware
  guid: overlay
  nothing: animator animationplayer storage animationcreator animationclip animationstate
  classUtil animationclip guid: engineanimationclip
  nothing: animation
  classUtil animation: engineanimation
  nothing: animationeffects
  classUtil engineanimation animationeffects: engineflashanimation enginespreadanimation engineslideanimation
  classUtil animationcreator engineflashanimation enginespreadanimation engineslideanimation:
    engineanimationcreator
  classUtil animator engineanimationclip engineanimationcreator animationstate storage: engineanimator
  nothing: animationparameter
  classUtil animationparameter: flashparameter
  classUtil flashparameter: simpleflashparameter pictureflashparameter
  classUtil animationparameter: spreadparameter
  classUtil spreadparameter: spreadwaterrippleparameter spreadearthquakeparameter
  classUtil animationparameter: slideparameter
  classUtil slideparameter: simpleslideparameter pictureslideparameter
  nothing: commandbase
  classUtil commandbase: toolbase
  nothing: commandmanager commandnotify plotalgorithm
`;
