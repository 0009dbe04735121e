import { answer, createRoutes, refuse, signedIn } from '../http/context';

export const certificates = createRoutes().get('/experts/certificates/:hostId/', signedIn, (c) => {
  const person = c.var.world.people.find(({ id }) => String(id) === c.req.param('hostId'));
  if (!person?.host?.isCertified) refuse(404, 'This host has no certificates');
  return answer(c, {
    header: { text: 'Certified listener', image: '/pictures/badge.svg' },
    subtitle: `We have checked ${person.name}’s training.`,
    certificates: [
      {
        logo: '/pictures/institute.svg',
        title: 'Active Listening and Emotional Support',
        subtitle: 'Institute of Counselling Skills',
        reviewed_at: 'Reviewed on 12 March 2025',
        hyperlink: '/outside/page/certificate',
      },
    ],
  });
});
