/*
 * Collects the GraphQL texts exported by the app's `documents.ts` files and validates each against
 * the backend's schema, so a field that one side renames shows up here without running the app.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { parse, validate } from 'graphql';
import { schema } from './core/graphql';

const source = path.join(__dirname, '..', 'src');
/**
 * The paths found are relative to `source`, hence the join before `require`. Exports that don't
 * begin as a query or mutation, such as a lone fragment, are left out.
 */
const documents = readdirSync(source, { recursive: true })
  .map(String)
  .filter(file => path.basename(file) === 'documents.ts')
  .flatMap(file =>
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    Object.entries(require(path.join(source, file)))
      .filter(([, text]) => typeof text === 'string' && /^\s*(query|mutation|\{)/.test(text))
      .map(([name, text]) => ({ name: `${file} ${name}`, text: text as string })),
  );

test('the backend knows every document that the app sends', () => {
  // Each misfit carries its file and export name. A text with broken syntax makes `parse` throw
  // instead, which fails the test too.
  const misfits = documents.flatMap(({ name, text }) =>
    validate(schema, parse(text)).map(({ message }) => `${name}: ${message}`),
  );
  expect(misfits).toEqual([]);
});
