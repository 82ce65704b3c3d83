type GetSized = (address: string, width: number) => string;

let getSized: GetSized = (address) => address;

/** The address of a copy of a picture that is as wide as this, in points. Not all hosts have such copies. */
export const getSizedPicture: GetSized = (address, width) => getSized(address, width);

export function registerPictureSizes(ofApp: GetSized): void {
  getSized = ofApp;
}
