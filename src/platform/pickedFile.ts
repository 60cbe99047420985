/** A file as a picker reports it; everything but the address may be unknown. */
export type PickedFile = {
  uri: string;
  name?: string;
  type?: string;
  size?: number;
};
