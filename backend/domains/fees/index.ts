/*
 * Joins the schema text and resolvers for accounts, statements and GIRO into the one Domain for
 * fees.
 */
import type { Domain } from '../../core/types';
import { accountResolvers, accountTypes } from './accounts';
import { bankPages } from './bankPages';
import { giroResolvers, giroTypes } from './giro';
import { seedFees } from './seed';
import { statementResolvers, statementTypes } from './statements';

/**
 * Query and Mutation are merged field by field, since spreading the maps alone would let the last
 * one replace the others.
 */
const domain: Domain = {
  typeDefs: [accountTypes, statementTypes, giroTypes].join('\n'),
  resolvers: {
    ...accountResolvers,
    ...statementResolvers,
    Query: { ...accountResolvers.Query, ...statementResolvers.Query, ...giroResolvers.Query },
    Mutation: { ...accountResolvers.Mutation, ...statementResolvers.Mutation, ...giroResolvers.Mutation },
  },
  routes: bankPages,
  seed: seedFees,
};
export default domain;
