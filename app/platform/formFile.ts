/** A file of this device as the service's upload takes it. */
export interface LocalFile {
  uri: string
  type: string
  name: string
}

/** What a form holds for the file: the phone reads it when the form is sent. */
export const formFile = async (file: LocalFile) => file as unknown as Blob
