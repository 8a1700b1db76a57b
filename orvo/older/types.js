// Finds what the older build's classes lack. Shared files are written against the current ones: there a
// member may be missing that they use. All else in which the types differ is as it should be.
import { fileURLToPath } from 'node:url';
import ts from 'typescript';

const path = relative => fileURLToPath(new URL(relative, import.meta.url));

const { config } = ts.readConfigFile(path('../tsconfig.json'), ts.sys.readFile);
const parsed = ts.parseJsonConfigFileContent(config, ts.sys, path('..'));
const current = { ...parsed.options, incremental: false, tsBuildInfoFile: undefined };
// The bundler's rule: `./point` means `point.older.ts` where there is one, `./point.ts` that very file.
const older = { ...current, moduleSuffixes: ['.older', ''] };

const host = ts.createCompilerHost(older);
host.resolveModuleNameLiterals = (names, importer) =>
  names.map(({ text }) =>
    ts.resolveModuleName(text, importer, text.endsWith('.ts') ? current : older, host),
  );

const scripts = ['gis.ts', 'commands.ts', 'services.ts'].map(path);
const program = ts.createProgram(scripts, older, host);
const missingMember = new Set([2339, 2551]);
const faults = ts.getPreEmitDiagnostics(program).filter(({ code }) => missingMember.has(code));
process.stdout.write(ts.formatDiagnostics(faults, host));
process.exitCode = faults.length ? 1 : 0;
