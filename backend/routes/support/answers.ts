import { FeedbackIntent } from '@/constants/enums';
import { answer, createRoutes, readBody, refuse, signedIn } from '../../http/context';
import { allIssues, issueCategories, quickHelpFor } from '../../world/helpCatalogue';

const issueOf = (id: string) =>
  allIssues.find(({ issue_id }) => String(issue_id) === id) ?? refuse(404, 'There is no such question');

export const supportAnswers = createRoutes()
  .get('/help-and-support/categories/', signedIn, (c) => answer(c, quickHelpFor(c.var.me)))
  .get('/help-and-support/categories/:id/issues/', signedIn, (c) => {
    const category = issueCategories.find(({ id }) => String(id) === c.req.param('id'));
    if (!category) refuse(404, 'There is no such category');
    return answer(c, { title: category.title, issues: category.issues });
  })
  .get('/help-and-support/issues/:id/details/', signedIn, (c) => answer(c, issueOf(c.req.param('id'))))
  .post('/help-and-support/issues/:id/feedback/', signedIn, async (c) => {
    issueOf(c.req.param('id'));
    const { type } = await readBody(c);
    if (type !== FeedbackIntent.LIKE && type !== FeedbackIntent.DISLIKE) refuse(400, 'type must be 1 or 2');
    return answer(c, { message: 'Thank you' });
  });
