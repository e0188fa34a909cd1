export { localFlagFactory as makeFlagFactory } from './localFlags';
