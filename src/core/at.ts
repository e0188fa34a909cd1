/** What stands at a path such as "data.events[0].name"; undefined when nothing does. */
export const at = (record: any, path: string): any =>
  path
    .replace(/\[(\w+)\]/g, '.$1')
    .split('.')
    .reduce((found, name) => found?.[name], record);
