/**
 * Declares the `__DEV__` flag and types an imported `.woff2` file as a string.
 */
declare const __DEV__: boolean;

declare module '*.woff2' {
  const url: string;
  export default url;
}
