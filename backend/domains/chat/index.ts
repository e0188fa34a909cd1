/*
 * Joins the parts of the chat domain: a GraphQL schema, REST routes for the same reads, the chat
 * service's own routes and the seed. Both ways in share the same helpers, so they give the same
 * facts. They differ in form: REST passes its records through serviceForm and answers 404 where
 * GraphQL gives null. People are looked up from the caller, who gets a chat id for themselves and
 * participants for their own children.
 */
import { serviceForm } from '../../core/query';
import type { Caller, Domain } from '../../core/types';
import { childrenOf, relationsOfChild } from '../children/relations';
import { categoriesOf, seedCategories } from './categories';
import { chatUserOf, complete, seedChat, staffChatUser, teachers } from './records';
import { chatService, sessionToken, tellOfChannel } from './service';

const typeDefs = `
  type PimCentreSubCategory { id: Int!, name: String!, isShown: Boolean, ordering: Int }
  type PimCentreCategory {
    id: Int!, name: String!, ordering: Int, mappedTo: String, touchLevel: String, isShown: Boolean
    pimCentreSubCategory: [PimCentreSubCategory!]
  }
  type PimCentreGetInTouchConfig {
    centreName: String, centreCode: String, parentInteraction: Boolean, pimCentreCategory: [PimCentreCategory!]
  }
  type ChatUser { ID: Int!, firstname: String, lastname: String, sendbirdID: String }
  type ChatParticipantRole { label: String, name: String }
  type ChatParticipant {
    ID: Int!, firstname: String, lastname: String, email: String, sendbirdID: String, role: ChatParticipantRole
  }
  type ParticipantsForChatCreation {
    childID: Int, pimCentreCategory: Int, classID: Int, pimCentreID: Int, user: [ChatParticipant!]
  }
  type MadeSendbirdID { fkUser: Int, sendbirdID: String }
  type MadeSendbirdIDList { data: [MadeSendbirdID!] }
  type Query {
    getPimCentreGetInTouchConfig(pimCentreID: Int!): PimCentreGetInTouchConfig
    getUserSendbird(userID: Int!): ChatUser
    getParticipantsForChatCreation(
      pimCentreID: Int!, pimCentreCategoryID: Int!, childID: Int!
    ): ParticipantsForChatCreation
  }
  type Mutation { makeSendBirdIDForUsers(userIDs: [Int!]!): MadeSendbirdIDList }
`;

const chatUser = ({ me: { ID, firstname, lastname } }: Caller) => ({
  ID,
  firstname,
  lastname,
  sendbirdID: chatUserOf(ID),
});

/**
 * GraphQL hands these over as numbers, but the REST route passes its query, where they are text.
 * That is why participants turns them into numbers itself.
 */
interface Asked {
  pimCentreID: number;
  pimCentreCategoryID: number;
  childID: number;
}

/** The child's parents and class teachers. */
function participants(caller: Caller, { pimCentreID, pimCentreCategoryID, childID }: Asked) {
  // Searching the caller's own children is also the check of rights: another family's child is not
  // found. A missing childID becomes NaN, which equals nothing, and so ends in null too.
  const child = childrenOf(caller).find(({ ID }) => ID === Number(childID));
  if (!child) return null;
  // Keeps relations whose type ends in 'applicant', so a longer type with that ending passes as
  // well.
  const parents = relationsOfChild(caller.data, child)
    .filter(({ type }) => type.endsWith('applicant'))
    .map(({ user: { ID, firstname, lastname, email } }) => ({
      ID,
      firstname,
      lastname,
      email,
      sendbirdID: chatUserOf(ID),
      role: null,
    }));
  // A child without a class looks up 0, which no class has. There is then no teacher, and the list
  // holds the parents alone.
  const teacher = teachers[child.fkClass ?? 0];
  const staff = teacher && {
    ...teacher,
    email: `${teacher.lastname.toLowerCase()}@centre.example`,
    sendbirdID: staffChatUser(teacher.ID),
    role: { label: 'Teacher', name: 'teacher' },
  };
  return {
    childID: child.ID,
    pimCentreCategory: Number(pimCentreCategoryID),
    classID: child.fkClass,
    pimCentreID: Number(pimCentreID),
    user: [...parents, ...(staff ? [staff] : [])],
  };
}

/**
 * Takes the chat id out before serviceForm sees it and adds it under the name that these routes
 * use for it.
 */
const inServiceForm = ({ sendbirdID, ...record }: any) => ({
  ...serviceForm(record),
  send_bird_id: sendbirdID,
});

const domain: Domain = {
  typeDefs,
  resolvers: {
    Query: {
      getPimCentreGetInTouchConfig: (_: unknown, { pimCentreID }: any, { data }: Caller) =>
        categoriesOf(data, pimCentreID),
      // Asking for somebody else gives null, as if there were no such user.
      getUserSendbird: (_: unknown, { userID }: any, caller: Caller) =>
        userID === caller.me.ID ? chatUser(caller) : null,
      getParticipantsForChatCreation: (_: unknown, asked: Asked, caller: Caller) =>
        participants(caller, asked),
    },
    Mutation: {
      // Stores nothing, since a chat id follows from the user id. Ids other than the caller's are
      // dropped: if user 101 asks for 101 and 102, one row comes back, with 'parent-101'.
      makeSendBirdIDForUsers: (_: unknown, { userIDs }: any, { me }: Caller) => ({
        data: userIDs
          .filter((ID: number) => ID === me.ID)
          .map((ID: number) => ({ fkUser: ID, sendbirdID: chatUserOf(ID) })),
      }),
    },
  },
  routes(app, backend) {
    app.get('/pim/v1/get-pim-centre-get-in-touch-config', c => {
      // Query values are text and categoriesOf compares strictly, so the number is needed. A
      // missing id becomes NaN and ends in the 404 below.
      const config = categoriesOf(c.get('caller').data, Number(c.req.query('pimCentreID')));
      if (!config) return c.json({ message: 'no such centre' }, 404);
      // The nested lists are converted one by one and written after the spread, so that they win
      // over what serviceForm made of the same key. A category without sub-categories gets an
      // empty list here, where GraphQL gives null.
      return c.json({
        ...serviceForm(config),
        pim_centre_category: config.pimCentreCategory.map(({ pimCentreSubCategory = [], ...category }) => ({
          ...serviceForm(category),
          pim_centre_sub_category: pimCentreSubCategory.map(serviceForm),
        })),
      });
    });
    app.get('/pim/v1/get-user-sendbird/:user', c => {
      const caller = c.get('caller');
      if (Number(c.req.param('user')) !== caller.me.ID) return c.json({ message: 'no such user' }, 404);
      return c.json(inServiceForm(chatUser(caller)));
    });
    // The token is made for the caller's own chat id; the chat service compares it with the
    // chat-user header.
    app.get('/pim/v1/get-sendbird-user-session-token', c =>
      c.json({ token: sessionToken(chatUserOf(c.get('caller').me.ID)) }),
    );
    app.get('/pim/v1/get-participants-for-chat-creation', c => {
      const found = participants(c.get('caller'), c.req.query() as never);
      if (!found) return c.json({ message: 'no such child' }, 404);
      return c.json({ ...serviceForm(found), user: found.user.map(inServiceForm) });
    });
    chatService(app, backend);
  },
  // The gaps are filled before the apps are told, because they may fetch right away. No url is
  // given, as the change may concern more than one channel.
  changed(backend) {
    complete(backend.data);
    tellOfChannel(backend);
  },
  seed(data) {
    seedCategories(data);
    seedChat(data);
  },
};
export default domain;
