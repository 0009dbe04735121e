/** The record that a sender handed to a route. A link brings a text in its place, or nothing. */
export const itemOf = <Item extends object>(params: { item?: Item | string } | undefined) =>
  typeof params?.item === 'object' ? params.item : undefined;
