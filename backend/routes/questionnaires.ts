import { answer, createRoutes, readBody, refuse, signedIn } from '../http/context';

const FIRST_ID = 501;

export const questionnaires = createRoutes()
  .get('/appointments/v1/questionnaires/', signedIn, (c) => answer(c, c.var.world.questionnaire.questions))
  .post('/appointments/v1/questionnaires/', signedIn, async (c) => {
    const { questionnaire_response: answers } = await readBody(c);
    if (!Array.isArray(answers)) refuse(400, 'questionnaire_response must be a list');
    const id = FIRST_ID + c.var.world.questionnaire.answers++;
    return answer(c, { id, message: 'Thank you for telling us' });
  });
