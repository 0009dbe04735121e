import { coin } from './emblems';
import { dot, gradient, placed, shape, svg } from './svg';

/** The first picture of the help film, `answer.webm`. */
export const helpPoster = svg(
  240,
  134,
  gradient('ground', ['#3C2173', '#1B1130']) +
    shape('url(#ground)', 'M0 0h240v134H0Z') +
    placed(66, 16, 0.3, coin) +
    placed(142, 10, 0.26, coin) +
    placed(106, 4, 0.34, coin) +
    shape('#6F3DD5', 'M62 44h116q10 0 10 10v14H52V54q0-10 10-10Z') +
    shape('#8A5CF0', 'M52 60h136v50q0 10-10 10H62q-10 0-10-10Z') +
    shape('#FF9E44', 'M160 76h32q6 0 6 6v16q0 6-6 6h-32q-10 0-10-10v-8q0-10 10-10Z') +
    dot('#1B1130', 164, 90, 5),
);
