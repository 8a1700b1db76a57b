import { enumeration } from '../frame/enumeration.ts';

/** The code that a customized geometry keeps of its shape. */
export const GeometryFactoryItemStyle = enumeration({
  eQuadricBSpline: 18001,
  eHighOrderBezierCurve: 18002,
  eSequentBezierCurve: 18003,
  eSequentBezierCurveClosed: 18004,
  eFlyingArc: 18101,
  eGatheringPlace: 22201,
  eThinArrow: 22202,
  eTailedThinArrow: 22203,
  eBroadArrow: 22204,
  eAttackArrow: 22205,
  eHorizonAttackArrow: 22206,
  eTailedAttackArrow: 22207,
  eTwoWayAttackArrow: 22208,
  eMultiWayAttackArrow: 22209,
  ePilersArrow: 22210,
});
