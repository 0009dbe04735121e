import { nextPageNumber, toStoredPage, type AvatarEntry } from './catalogue';

const avatar = (id: number, gender: number): AvatarEntry => ({
  id,
  gender,
  name: '',
  image: '',
  thumb_url: '',
});
const both = { Male: [avatar(1, 0)], Female: [avatar(2, 1)] };

test.each([
  ['goes in front of its gender', avatar(9, 1), both, 1, [1], [9, 2]],
  ['may have the id 0', avatar(0, 0), both, 1, [0, 1], [2]],
  ['of an unknown gender counts as male', avatar(9, 7), both, 1, [9, 1], [2]],
  ['begins no list of its own', avatar(9, 1), { Male: both.Male }, 1, [1], undefined],
  ['leaves later pages alone', avatar(9, 1), both, 2, [1], [2]],
])('the selected avatar %s', (_, selected_avatar, avatars, pageNumber, male, female) => {
  const page = toStoredPage({ selected_avatar, avatars }, pageNumber);
  expect(page.selectedAvatar).toBe(selected_avatar);
  expect(page.avatars?.Male?.map(({ id }) => id)).toEqual(male);
  expect(page.avatars?.Female?.map(({ id }) => id)).toEqual(female);
});

test.each([
  [{ total_male_avatars: 4, total_female_avatars: 20, page_size: 10 }, 1, 2],
  [{ total_male_avatars: 4, total_female_avatars: 20, page_size: 10 }, 2, undefined],
  [{ total_male_avatars: 21, total_female_avatars: 4, page_size: 10 }, 2, 3],
  [{ total_male_avatars: 21, page_size: 0 }, 1, undefined],
  [{ page_size: 10 }, 1, undefined],
])('with %j and %i pages loaded, the next is %s', (page, loaded, next) => {
  expect(nextPageNumber(page, Array(loaded).fill(page))).toBe(next);
});
