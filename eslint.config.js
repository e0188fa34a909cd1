const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const message =
  'A hook is called useX: by another name it counts as a component, and may stand under a condition.';

module.exports = defineConfig([
  globalIgnores(['dist/*', 'android/*', 'ios/*', 'public/*', 'coverage/*']),
  expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      'import/no-named-as-default': 'off',
      'import/no-named-as-default-member': 'off',
    },
  },
  {
    files: ['src/**/*.ts', 'src/**/*.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        { selector: 'CallExpression[callee.name=/^[A-Z].*Handler$/]', message },
      ],
    },
  },
  {
    // No component stands in these files.
    files: ['src/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            ':matches(FunctionDeclaration, VariableDeclarator)[id.name=/^[A-Z]/] CallExpression[callee.name=/^use[A-Z]/]',
          message,
        },
      ],
    },
  },
  {
    files: ['scripts/**', '**/*.config.js', 'backend/**', 'e2e/**'],
    // Playwright hands its fixtures on by a function named `use`, which is no hook.
    rules: { 'react-hooks/rules-of-hooks': 'off' },
    languageOptions: { globals: { jest: 'readonly', process: 'readonly', __dirname: 'readonly' } },
  },
]);
