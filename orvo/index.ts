import { ClassTable } from './core';
import { buildNamespaces } from './namespaces/namespaces';

export type * from './classes';

const orvo = buildNamespaces();

ClassTable.addClassCollection([orvo.geom, orvo.ele, orvo.syms, orvo.fea, orvo.algm]);
ClassTable.addClassCollection([orvo.sfs, orvo.ows, orvo.cat, orvo.plot]);

export default orvo;
