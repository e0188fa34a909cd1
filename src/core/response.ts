export interface HandledResponse<D = any> {
  success: boolean;
  data: D | null;
  error: any;
}

/** What became of a request, by the body of its reply. */
export function handleResponse({ data: body }: { data: any }): HandledResponse {
  const failed = (error: unknown) => ({ success: false, data: null, error });
  if (body?.errors?.length) return failed(body.errors);
  if (typeof body?.data !== 'object' || !body.data) return failed(['Something went wrong']);
  return body.data.error ? failed(body.data.error) : { success: true, data: body.data, error: null };
}
