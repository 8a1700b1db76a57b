import { ClassTable } from '../core/class-table';
import { publish } from '../core/deriving/publish';
import { Deserializer } from '../core/deserializer';

type Namespace = Record<string, unknown>;
type Lang = { ClassTable?: typeof ClassTable; Deserializer?: typeof Deserializer };
type Root = Record<string, Namespace> & { lang?: Lang };

// Members whose names don't tell their module; those without one stay empty.
const irregular: Record<string, string> = {
  'algm.Exactpolygonproperty': 'exactpolygonalgorithm',
  'algm.Point': 'pointalgorithm',
  'algm.ShockWayProperty': 'shockwayalgorithm',
  'algm.SlightnessArrowProperty': 'slightnessarrowalgorithm',
  'ani.Animator': 'animator',
  'ani.EngineAnimationPlayer': 'engineanimator',
  'carto.Feature': 'renderfeature',
  'cmds.CommandNames': 'expcommandname',
  'gdb.RestFeatureClassDesService': 'restfeatureclassdesrservice',
  'geom.SpatialReference': 'enumspatialreference',
  'lys.IVectorLayer': '',
  'lys.Vectorlayer': '',
};

/** The page's global `orvo`, which several scripts fill. */
export function root(): Root {
  const page = globalThis as { orvo?: Root };
  page.orvo ??= {} as Root;
  return page.orvo;
}

/** Makes the namespaces anew, with every member null. */
export function declareNamespaces(names: Record<string, string[]>) {
  for (const [space, members] of Object.entries(names)) {
    root()[space] = Object.fromEntries(members.map(member => [member, null]));
  }
}

/** Gives every member the value of its module; the modules' names are in lower case. */
export function fillNamespaces(names: Record<string, string[]>, values: Map<string, unknown>) {
  for (const [space, members] of Object.entries(names)) {
    for (const member of members) {
      root()[space]![member] = values.get(moduleOf(`${space}.${member}`, values)) ?? null;
    }
  }
}

function moduleOf(path: string, values: Map<string, unknown>): string {
  if (path in irregular) return irregular[path]!;
  const member = path.split('.')[1]!;
  const name = member.toLowerCase();
  if (/^I[A-Z]/.test(member) && values.has(name.slice(1))) return name.slice(1);
  return values.has(`engine${name}`) ? `engine${name}` : name;
}

/** The class tables to fill: the SDK's own, from which answers are rebuilt, and the page's. */
export function classTables(): Set<typeof ClassTable> {
  const page = root();
  page.lang ??= {};
  page.lang.ClassTable ??= ClassTable;
  // Clients of services take one as an option.
  page.lang.Deserializer ??= publish(Deserializer, 'Deserializer');
  return new Set([ClassTable, page.lang.ClassTable]);
}
