/*
 * Lets people enter the app with an Omnigate id token and ties Omnigate accounts to the people
 * here. A resolver first turns the token into claims with `claimsOf`, then finds the person by
 * link, by password or as the current caller. From there it issues a token, links the two accounts
 * or compares their contact details. The link itself is `omnigateUID` on the person, which holds
 * the `sub` of the claims. The domain also mounts the provider's pages and seeds the data they
 * use.
 */
import { issueToken, refusal, signIn } from '../../core/auth';
import type { Caller, Domain, Person } from '../../core/types';
import { signOnAccounts } from '../../accounts';
import { type Claims, readIdToken } from './idToken';
import { signOnPages } from './provider';

const typeDefs = `
  type OmniGateAuthTokenClaimDto { UID: String, Email: String, CountryCode: String, PhoneNumber: String }
  type OmniGateCompareWithUser { IsDiffEmail: Boolean, IsDiffPhone: Boolean }
  type OmnigateUserInfo {
    OmniGateAuthTokenClaimDto: OmniGateAuthTokenClaimDto, User: User
    OmniGateCompareWithUser: OmniGateCompareWithUser
  }
  type Query {
    loginByOmniGate(omniGateIdToken: String!): String
    linkUserWithOmniGateAndLogin(email: String!, password: String!, omniGateIdToken: String!): String
    omnigateOv2UserInfo(email: String!, password: String!, omniGateIdToken: String!): OmnigateUserInfo
    omnigateUserInfoFromClaim(omniGateIdToken: String!): OmnigateUserInfo
  }
  type Mutation { linkUserWithOmniGate(email: String!, omniGateIdToken: String!): String }
`;

/**
 * The issuer depends on the address the request came in on, so a token is good just for the origin
 * it was made under.
 */
const claimsOf = ({ omniGateIdToken }: any, { origin }: Caller) => readIdToken(omniGateIdToken, origin);

/**
 * Country code and number are joined before they are compared, so "+65" with "5550100" equals
 * "+655" with "550100": what counts is the full number.
 */
const compare = (claims: Claims, person: Person) => ({
  OmniGateAuthTokenClaimDto: {
    UID: claims.sub,
    Email: claims.email,
    CountryCode: claims.country_code,
    PhoneNumber: claims.phone_number,
  },
  User: person,
  OmniGateCompareWithUser: {
    IsDiffEmail: claims.email !== person.email,
    IsDiffPhone:
      claims.country_code + claims.phone_number !== person.mobilePhoneCountryCode + person.mobilePhone,
  },
});

/**
 * Gives undefined while nobody is linked to this `sub`; `link` and `loginByOmniGate` each handle
 * that case.
 */
const linkedTo = ({ data }: Caller, { sub }: Claims) =>
  Object.values(data.people).find(({ omnigateUID }) => omnigateUID === sub);

/** One account here belongs to one there, both ways. */
function link(caller: Caller, person: Person, claims: Claims): string {
  if (person.omnigateUID && person.omnigateUID !== claims.sub)
    throw refusal(
      'This account is connected to another Omnigate account.',
      'ERR_ACCOUNT_CONNECTED_TO_ANOTHER_OMNIGATE',
    );
  // With no link yet, `linkedTo` gives undefined and `??` puts the person in its place, so the
  // test passes. It passes as well when the same two are linked again, which then just issues a
  // new token.
  if ((linkedTo(caller, claims) ?? person) !== person)
    throw refusal('This Omnigate account is in use.', 'ERR_USER_OMNIGATE_UID_MISMATCH');
  // Set after both refusals, so a refused link leaves the person as they were.
  person.omnigateUID = claims.sub;
  return issueToken(caller.data, person, claims.sub);
}

/**
 * The names in `open` are the resolvers that do without `caller.me`: they find the person by the
 * link or by `signIn`. The other two work on `caller.me` and are left out for that reason.
 */
const domain: Domain = {
  typeDefs,
  open: ['loginByOmniGate', 'linkUserWithOmniGateAndLogin', 'omnigateOv2UserInfo'],
  resolvers: {
    Query: {
      loginByOmniGate: (_: unknown, args: any, caller: Caller) => {
        const claims = claimsOf(args, caller);
        const person = linkedTo(caller, claims);
        if (!person) throw refusal('User does not exist', 'ERR_INVALID_PARAM_USER_DOES_NOT_EXIST');
        return issueToken(caller.data, person, claims.sub);
      },
      // Arguments run from left to right, so the password is checked before the token;
      // `omnigateOv2UserInfo` does it the other way round.
      linkUserWithOmniGateAndLogin: (_: unknown, args: any, caller: Caller) =>
        link(caller, signIn(caller.data, args), claimsOf(args, caller)),
      omnigateOv2UserInfo: (_: unknown, args: any, caller: Caller) =>
        compare(claimsOf(args, caller), signIn(caller.data, args)),
      omnigateUserInfoFromClaim: (_: unknown, args: any, caller: Caller) =>
        compare(claimsOf(args, caller), caller.me),
    },
    Mutation: {
      linkUserWithOmniGate: (_: unknown, args: any, caller: Caller) => {
        // The email must match the signed-in person's to the letter, including case.
        if (args.email !== caller.me.email) throw refusal('This user does not exist.');
        return link(caller, caller.me, claimsOf(args, caller));
      },
    },
  },
  routes: signOnPages,
  seed(data) {
    // Keyed by UID, though the provider searches the values, by email or by UID.
    data.signOnAccounts = Object.fromEntries(signOnAccounts.map(account => [account.UID, account]));
    data.signOnCodes = {};
    data.signOnSessions = {};
  },
};
export default domain;
