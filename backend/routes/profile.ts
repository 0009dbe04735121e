import { answer, createRoutes, readBody, refuse, requireOwn, signedIn } from '../http/context';
import { avatars, interests, languages } from '../world/catalogue';
import { userProfile } from '../world/person';
import { isActive, ticketsOf } from '../world/tickets';
import type { Person, World } from '../world/types';
import { forbidden, isTaken, objectionTo, objectionToName } from '../world/usernames';

const MAX_INTERESTS = 4;

export const profile = createRoutes()
  .get('/mivo/profile/config/', signedIn, (c) =>
    answer(c, {
      isUsernameEditable: c.var.me.isUsernameEditable,
      validations: Object.entries(forbidden).map(([type, config]) => ({ type, config })),
      rules: [
        { type: 'username', rule: 'Use at least 4 letters or numbers' },
        { type: 'username', rule: 'Keep your real name and number private' },
        { type: 'interests', rule: `Choose up to ${MAX_INTERESTS} categories` },
      ],
      interests: { max: MAX_INTERESTS },
    }),
  )
  .get('/mivo/profile/:id/', signedIn, (c) => {
    const { world, me } = c.var;
    requireOwn(me, c.req.param('id'));
    const help_and_support = { active_ticket_count: ticketsOf(world, me).filter(isActive).length };
    return answer(c, { ...userProfile(me), ...me.menu, help_and_support });
  })
  .patch('/mivo/profile/:id/', signedIn, async (c) => {
    const { world, me } = c.var;
    requireOwn(me, c.req.param('id'));
    // Every field is checked before any is changed.
    const changes = Object.entries(await readBody(c)).map(([field, value]) =>
      change(field, value, world, me),
    );
    Object.assign(me, ...changes);
    return answer(c, { ...userProfile(me), message: 'Profile updated' });
  });

function change(field: string, value: unknown, world: World, me: Person): Partial<Person> {
  const invalid = () => refuse(400, `Invalid ${field}`);
  const text = () => (typeof value === 'string' ? value : invalid());
  const idsOf = (known: { id: number }[]) =>
    (Array.isArray(value) ? value : invalid()).map(
      (given) => known.find(({ id }) => id === Number(given))?.id ?? invalid(),
    );

  switch (field) {
    case 'name': {
      const objection = objectionToName(text());
      if (objection) refuse(400, objection);
      if (isTaken(world, text(), me)) refuse(400, 'This username is already taken.');
      return { name: text(), is_name_updated: true, is_profile_name_updated: true };
    }
    case 'description': {
      const objection = objectionTo('aboutYou', text());
      return objection ? refuse(400, objection) : { description: text() };
    }
    case 'interests': {
      const interestIds = idsOf(interests);
      return interestIds.length > MAX_INTERESTS ? invalid() : { interestIds };
    }
    case 'preferred_languages':
      return { languageIds: idsOf(languages) };
    case 'gender':
      return value === 0 || value === 1 ? { gender: value } : invalid();
    case 'avatar_id': {
      const avatar = avatars.find(({ id }) => id === value) ?? invalid();
      return { avatar_id: avatar.id, profile_pic: avatar.thumb_url };
    }
    case 'profile_pic':
    case 'avatar_thumb_url':
      // Our own pictures are kept as paths: the next reader may know this server by another name.
      return { profile_pic: text().replace(/^https?:\/\/[^/]+(?=\/pictures\/)/, '') };
    case 'acknowledged_community_guidelines':
      return { acknowledged_community_guidelines: value === true };
    case 'app_version_name':
    case 'app_version_code':
      return {}; // only noted, and never told again
    default:
      return refuse(400, `${field} cannot be changed`);
  }
}
