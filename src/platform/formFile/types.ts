export interface FormFile {
  name: string;
  type: string;
  base64: string;
}

/** Puts a file into a form, under the one name that the service knows, "img". */
export type AppendFile = (form: FormData, file: FormFile) => void;
