import { readFileSync, writeFileSync } from 'node:fs';
import { allPipes } from '@framework/app-builder/dql/pipes/registry';

/*
 * `npm run pipes` writes the list of pipes for people who build pages. With `--check` it only reports whether the list
 * is up to date.
 */

const FILE = 'docs/pipes.md';

/** Escapes the bar, which would end a table cell. */
const code = (text: string) => `\`${text.replaceAll('|', '\\|')}\``;

const rows = allPipes.map(
  ({ aliases = [], description, example: [expression, result], input, name, output, parameters = [] }) =>
    [
      [name, ...aliases].map(code).join(', '),
      description,
      input.name.replaceAll('|', 'or'),
      parameters
        .map(([parameter, type]) => `${code(parameter)}: ${type.name.replaceAll('|', 'or')}`)
        .join('<br>'),
      output.replaceAll('|', 'or'),
      `${code(expression)} gives ${code(result)}`,
    ].join(' | '),
);

const markdown = `# Pipes

What a published page can make of its data: \`{{ price | toFixed :2 }}\` takes \`price\` through the pipe \`toFixed\`. Names are case-sensitive. A pipe that gets something else than it takes fails, and \`onError\` at the end of an expression says what is shown then.

| pipe | what it does | takes | arguments | gives | example |
| --- | --- | --- | --- | --- | --- |
${rows.map((row) => `| ${row} |`).join('\n')}
`;

if (!process.argv.includes('--check')) {
  writeFileSync(FILE, markdown);
  console.log(FILE);
} else if (readFileSync(FILE, 'utf8') !== markdown) {
  console.log(`${FILE} is outdated: run "npm run pipes".`);
  process.exitCode = 1;
}
