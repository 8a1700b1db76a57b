/** The modules of the plot symbols; `readModules` tells how to read the lines. */
export const plotModules = `
  classUtil plotalgorithm gmath path point ring polygon polyline: beelinearrowalgorithm
  plotalgorithm classUtil path gmath ring polygon: slightnessarrowalgorithm
  classUtil plotalgorithm gmath path point ring polygon polyline: simplearrowalgorithm
    curvearrowalgorithm doublearrowalgorithm
  plotalgorithm classUtil path gmath ring polygon: shockwayalgorithm
  plotalgorithm classUtil path gmath ring polygon polyline point: swallowtailarrowalgorithm
  classUtil plotalgorithm gmath path point ring polygon polyline: multiarrowalgorithm
    polylinealgorithm
  classUtil plotalgorithm gmath path point ring polygon: circlealgorithm
  classUtil plotalgorithm gmath path point ring polygon polyline: polygonalgorithm
    ellipsealgorithm curvealgorithm
  plotalgorithm classUtil path gmath ring polygon polyline point: closecurvealgorithm
  classUtil plotalgorithm gmath path point polyline: camberalgorithm
  classUtil plotalgorithm gmath path point ring polygon: pointalgorithm
  classUtil plotalgorithm gmath path point ring polygon polyline: rectanglealgorithm
    exactpolygonalgorithm sectoralgorithm arcalgorithm projectalgorithm airwayalgorithm
    cannonalgorithm arsenalalgorithm motorbiketeamalgorithm antiaircraftforcesalgorithm
    expertprotectalgorithm armyalgorithm fireprotectalgorithm medicalcurealgorithm
    powerrepairalgorithm prochymicalgorithm prosuccoralgorithm attackorderalgorithm
    attackturndefend3algorithm airmobilealgorithm abatisalgorithm musketerbytankalgorithm
    artilleryalgorithm attackturndefend1algorithm attackturndefend2algorithm
    reccesearchalgorithm rendezvousarea1algorithm rendezvousarea2algorithm
    rendezvousarea3algorithm rendezvousarea4algorithm originalbirthalgorithm seamobilealgorithm
    stakealgorithm underprop2algorithm underprop3algorithm importantplacealgorithm
    currenttasklinealgorithm lattertasklinealgorithm tankattackalgorithm musketryalgorithm
    navalshipsalgorithm patrolleralgorithm artillerymanencampmentalgorithm
    tankandmusketeralgorithm trenchalgorithm missilemarchalgorithm pedrailcolumnalgorithm
  plotalgorithm classUtil path gmath ring polygon polyline point: polygontextalgorithm
  classUtil plotalgorithm gmath path point ring polygon polyline: pipelayingalgorithm
    railagealgorithm roundslinealgorithm communicatelinealgorithm patrollinealgorithm
    warboundaryalgorithm finderlinealgorithm fixedpipelayingalgorithm landmobilealgorithm
    forbidflylinealgorithm lineabatis3algorithm lineabatis2algorithm lineabatis1algorithm
    laighstakealgorithm tankmuscolumnalgorithm wateragealgorithm helicoptertransportalgorithm
    highwayalgorithm disguise rescue medicalTeam preventionTeam securityBlockade comunicateTeam
    firefightingTeam materialSupport electricRepairTeam waterwayRepairTeam pipelineRepairTeam
    gaspipeRepairTeam railroadRepairTeam highwayRepairTeam bridgeRepairTeam transportTeam
    civildefenseTeam civildefenseReserveTeam rescueReserveTeam medicalReserveTeam
    preventionReserveTeam securityBlockadeReserver comunicateReserveTeam transportReserveTeam
    firefightingReserve disguiseReserveTeam materialSupportReserve
  classUtil plotalgorithm gmath path point polyline: airdefenselinecountypropety
    airdefenselinedistrictpropety airdefenselineregionpropety airdefenselinestreetpropety
    airdefenselineresidentpropety
  classUtil plotalgorithm gmath path point ring polygon polyline: marchonfootpropety
    marchonmotorpropety deliverywaypropety marchcontrolpropety chumarchcontrolpropety
    diaomarchcontrolpropety chongmarchcontrolpropety receivingteampropety telecocable
    underwatercable undergroundcable aerialcable coaxialcable telecocable1 underwatercable1
    undergroundcable1 aerialcable1 aerialcommunicationopenwire2 aerialcommunicationopenwire12
    armyrendezvousareapropety tankrendezvousareapropety myrendezvousareapropety missilepropety
    artillerymarchpropety airdefendmarchpropety coveredwireline2 coveredwireline3
  classUtil plotalgorithm gmath point path polyline: completedstreetalgorithm
  classUtil completedstreetalgorithm gmath point path polyline: unestablishedstreetalgorithm
    planningstreetalgorithm
  classUtil plotalgorithm gmath point path ring polyline polygon:
    nucleusairexplodecirclealgorithm
  classUtil nucleusairexplodecirclealgorithm gmath point path:
    nucleusgroundexplodecirclealgorithm
  classUtil nucleusairexplodecirclealgorithm gmath point path polyline:
    radioactivegroundinjuryareaalgorithm
  classUtil nucleusairexplodecirclealgorithm gmath path polyline: pollutedareaalgorithm
  classUtil nucleusairexplodecirclealgorithm gmath point path polyline:
    poisoncloudhazardalgorithm
  classUtil completedstreetalgorithm gmath point path polyline: blockadelinealgorithm
  classUtil completedstreetalgorithm gmath point path ring polyline polygon: evacuatealgorithm
  classUtil plotalgorithm gmath point path polyline: withdrawalgorithm
`;
