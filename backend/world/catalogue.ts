export const languages = [
  'Hindi',
  'English',
  'Tamil',
  'Telugu',
  'Kannada',
  'Malayalam',
  'Bengali',
  'Marathi',
].map((name, index) => ({
  id: index + 1,
  name,
  selected_image: `/pictures/language/${name.toLowerCase()}-selected.svg`,
  unselected_image: `/pictures/language/${name.toLowerCase()}.svg`,
}));

export const interests = [
  'Relationships',
  'Career',
  'Family',
  'Stress',
  'Friendship',
  'Breakup',
  'Movies',
  'Music',
  'Studies',
  'Travel',
  'Confidence',
  'Cricket',
].map((name, index) => ({ id: index + 1, name }));

/** Every number gives another face. */
export const face = (gender: 0 | 1, look: number) =>
  `/pictures/face/${gender === 0 ? 'male' : 'female'}-${look}.svg`;

export const avatars = Array.from({ length: 38 }, (_, id) => {
  const gender = id < 14 ? 0 : 1;
  return { id, gender, name: `Avatar ${id + 1}`, image: face(gender, id), thumb_url: face(gender, id) };
});

export const genders = [
  { id: 0, name: 'Male', image: face(0, 0) },
  { id: 1, name: 'Female', image: face(1, 14) },
];

export const pick = <Entry extends { id: number }>(entries: Entry[], ids: number[]) =>
  ids.flatMap((id) => entries.filter((entry) => entry.id === id));
