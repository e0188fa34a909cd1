/*
 * Makes one service client on loading, shared by all importers.
 */
import { makeServiceClient } from '../core/service';

export const defaultServiceClient = makeServiceClient();
