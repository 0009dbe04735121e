import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { banner } from './banners';
import { badge, ban, coins, diploma, institute, languageTile, nobody, tier, warning } from './emblems';
import { face } from './faces';
import { giftAnimation } from './gift';
import { helpPoster } from './help';
import { packagePicture } from './packages';
import { offerPicture, offerPoster, sparkles } from './offers';
import { svg } from './svg';
import { designationAnimation, portrait } from './therapy';

const emblems = new Map(Object.entries({ badge, ban, coins, diploma, institute, tier, warning }));

function draw(path: string) {
  // The addresses that the app gives for its built-in avatars. Readers go by the content type, not by the ending.
  const [, gender, id] = path.match(/^avatars\/(male|female)-(\d+)\.(?:png|webp)$/) ?? [];
  if (gender === 'male' || gender === 'female') return face(gender, Number(id));
  if (path === 'avatars/blocked_female.png') return svg(100, 100, nobody);

  const [, family = '', name = '', variant] =
    path.match(/^(?:(\w+)\/)?([a-z]+)(?:-(\w+))?\.(?:svg|png)$/) ?? [];
  const square = (content: string | undefined) => content && svg(100, 100, content);
  switch (family) {
    case 'face':
      return face(name === 'male' ? 'male' : 'female', Number(variant) || 0);
    case 'portrait':
      return portrait(name === 'male' ? 'male' : 'female', Number(variant) || 0);
    case 'language':
      return square(languageTile(name, variant === 'selected'));
    case 'package':
      return packagePicture(Number(variant));
    case 'banner':
      return banner(name, 150);
    case 'announcement':
      return banner(name, 205);
    case 'help':
      return name === 'answer' && helpPoster;
    case 'offer':
      return offerPicture(name);
    case 'poster':
      return offerPoster(name);
    default:
      return square(emblems.get(name));
  }
}

/** Every picture of the world is drawn when it is asked for. */
export const pictures = new Hono()
  .get('/offer/sparkles.json', (c) => c.json(sparkles))
  .get('/designation.json', (c) => c.json(designationAnimation))
  .get('/offer/gift.json', (c) => c.json(giftAnimation))
  .get('/help/answer.webm', serveStatic({ path: 'backend/pictures/answer.webm' }))
  .get('/:path{.+}', (c) => {
    const picture = draw(c.req.param('path'));
    if (!picture) return c.notFound();
    return c.body(picture, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' });
  });
