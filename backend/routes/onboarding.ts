import { answer, createRoutes, readBody, refuse, requireOwn, signedIn } from '../http/context';
import { avatars, genders, interests, languages } from '../world/catalogue';
import { userProfile } from '../world/person';
import { isTaken, objectionToName, suggestNames } from '../world/usernames';

export const onboarding = createRoutes()
  .get('/mivo/onboarding/status/', signedIn, (c) => {
    requireOwn(c.var.me, c.req.query('id'));
    return answer(c, userProfile(c.var.me));
  })
  .get('/mivo/onboarding/genders/', signedIn, (c) => answer(c, genders))
  .get('/mivo/onboarding/interests/', signedIn, (c) => answer(c, { interests }))
  .get('/mivo/onboarding/languages/', signedIn, (c) => answer(c, { languages }))
  .get('/mivo/onboarding/avatars/', signedIn, (c) => {
    const size = c.var.world.settings.avatarPageSize;
    const page = Number(c.req.query('page') ?? 1);
    if (!Number.isInteger(page) || page < 1) refuse(400, 'Invalid page');
    const ofPage = (all: typeof avatars) => all.slice((page - 1) * size, page * size);
    const male = avatars.filter(({ gender }) => gender === 0);
    const female = avatars.filter(({ gender }) => gender === 1);
    return answer(c, {
      total_male_avatars: male.length,
      total_female_avatars: female.length,
      page_size: size,
      selected_avatar: (page === 1 && avatars.find(({ id }) => id === c.var.me.avatar_id)) || null,
      avatars: { Male: ofPage(male), Female: ofPage(female) },
    });
  })
  .post('/mivo/onboarding/username_availability/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { id, name } = await readBody(c);
    requireOwn(me, id);
    if (typeof name !== 'string') refuse(400, 'A name is needed');
    const objection = objectionToName(name);
    if (objection) refuse(400, objection);
    const availability = !isTaken(world, name, me);
    return answer(c, { availability, suggestions: availability ? [] : suggestNames(world, name, me) });
  });
