/*
 * Drives `useAdminCrud` together with the real screen, rows and sheets, against an api of mocks.
 * `openCatalogue` builds a small catalogue and renders it; the tests then press and type as a user
 * would and check the calls that reach the api. The number of `list` calls shows whether the
 * records were fetched again. The presses depend on their order, since the same text can name a
 * row's link and a dialog's button.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';

import { t } from '@/i18n';
import { refusal, renderKit, slowly } from '@test/renderKit';

import { CrudRow, CrudScreen, CrudSheet, Input, TypedNameSheet, useAdminCrud } from '..';

/**
 * One record of each kind: `is_system` becomes the row's `locked`, so La Riera, id 2, is the one
 * that can be deleted.
 */
const SCHOOLS = [
  { id: 1, name: 'Els Pins', is_system: true },
  { id: 2, name: 'La Riera', is_system: false },
];

async function openCatalogue(isOffline = false) {
  const api = {
    list: jest.fn(async () => ({ data: { data: SCHOOLS, meta: { max: 5 } } })),
    create: jest.fn(async (_body: object) => ({})),
    update: jest.fn(async (_id: number, _body: object) => ({})),
    delete: jest.fn(async (_id: number) => ({})),
  };

  // Set before the render, so that the very first load fails.
  if (isOffline) api.list.mockRejectedValue(new Error('Network Error'));

  // Declared in here to close over `api`, and returned so that a test can mount it a second time.
  function Catalogue() {
    const crud = useAdminCrud({
      queryKey: ['schools'],
      api,
      formInitial: { name: '' },
      itemToForm: ({ name }) => ({ name }),
      formToPayload: ({ name }) => ({ name: name.trim() }),
      alsoInvalidate: [['lookup']],
    });
    const sheet = (
      <CrudSheet {...crud.sheet} title="Escola" error={crud.saveError && 'No desat'}>
        <Input
          testID="name"
          value={crud.form.name}
          onChangeText={(name) => crud.setFormField('name', name)}
        />
      </CrudSheet>
    );
    return (
      <CrudScreen
        title="Escoles"
        subtitle={`Màxim ${crud.meta?.max}`}
        loading={crud.isLoading}
        onCreate={crud.openCreate}
        sheet={sheet}
      >
        {crud.items.map((school) => (
          <CrudRow
            key={school.id}
            title={school.name}
            locked={school.is_system}
            onPress={() => crud.openEdit(school)}
            onDelete={() => crud.remove(school.id)}
          />
        ))}
      </CrudScreen>
    );
  }

  return { api, Catalogue, user: await renderKit(<Catalogue />) };
}

test('a catalogue opened again on its cached list still knows its limits', async () => {
  const { api, Catalogue, user } = await openCatalogue();
  // Keeps the cached list fresh, so the second mount does not fetch. The new `key` below forces
  // that mount and discards the component's state, so the limit cannot come from there.
  user.queryClient.setQueryDefaults(['schools'], { staleTime: 30_000 });
  await screen.rerender(
    <QueryClientProvider key="again" client={user.queryClient}>
      <Catalogue />
    </QueryClientProvider>,
  );
  await user.sees('Màxim 5');
  expect(api.list).toHaveBeenCalledTimes(1);
});

test('the page stays while a list that failed is tried again, and counts nothing', async () => {
  const { api, user } = await openCatalogue(true);
  // A promise that never settles holds the second load open while the page is checked. `Head`
  // blanks the subtitle during a load, hence no "Màxim".
  api.list.mockReturnValue(new Promise(() => {}));
  await act(() => void user.queryClient.refetchQueries());
  await user.settle();
  expect(api.list).toHaveBeenCalledTimes(2);
  await user.sees('Crear');
  await user.seesNo(/Màxim/);
});

test('an edit is saved, closes the sheet and refreshes the list and its lookups', async () => {
  const { api, user } = await openCatalogue();
  // There has to be a cached lookup to invalidate. Nothing on the page observes it, so it is not
  // fetched again and stays marked as invalidated.
  user.queryClient.setQueryData(['lookup'], []);
  await user.sees('Màxim 5');
  expect(user.queryClient.getQueryData(['schools'])).toEqual(SCHOOLS);

  await user.press('La Riera');
  await user.type('name', ' El Torrent ');
  await user.press('Desar');

  // The typed " El Torrent " is trimmed by `formToPayload` on its way to the api.
  expect(api.update.mock.calls).toEqual([[2, { name: 'El Torrent' }]]);
  await user.seesNo('Desar');
  expect(api.list).toHaveBeenCalledTimes(2);
  expect(user.queryClient.getQueryState(['lookup'])?.isInvalidated).toBe(true);
});

test('a failed save keeps the form, and the next new record starts clean', async () => {
  const { api, user } = await openCatalogue();
  api.update.mockRejectedValue(refusal(422));
  await user.press('La Riera');
  await user.type('name', 'El Torrent');
  await user.press('Desar');
  await user.sees('No desat');
  expect(await user.sees('name')).toHaveDisplayValue('El Torrent');

  await user.press('Tancar');
  await user.press('Crear');
  await user.seesNo('No desat');
  await user.press('Desar');
  // An empty name proves that neither La Riera's name nor the refused "El Torrent" was carried
  // over into the new record.
  expect(api.create.mock.calls).toEqual([[{ name: '' }]]);
});

test('a slow save is sent once and does not close a sheet opened since', async () => {
  const { api, user } = await openCatalogue();
  // Leaves time for the second save press, and for another sheet to be opened, before the first
  // answer arrives.
  api.update.mockImplementation(() => slowly({}));
  await user.press('La Riera');
  await user.press('Desar');
  await user.press('Desar');
  await user.press('Tancar');
  await user.press('Crear');
  await user.type('name', 'Nova');
  await user.wait(2000);

  expect(api.update).toHaveBeenCalledTimes(1);
  // The late answer still refreshes the list: once to open, once after the save.
  expect(api.list).toHaveBeenCalledTimes(2);
  expect(await user.sees('name')).toHaveDisplayValue('Nova');
});

test('a record that is being created takes no correction, which nobody would save', async () => {
  const { api, user } = await openCatalogue();
  // The refusal arrives late and is then turned into a rejection. It holds for one call, so the
  // second save succeeds with the default mock.
  api.create.mockImplementationOnce(() =>
    slowly(refusal(422)).then((error) => Promise.reject(error)),
  );
  await user.press('Crear');
  await user.type('name', 'Nova');
  await user.press('Desar');
  await user.type('name', 'Novella');
  // Typing during the save is ignored, so the field still shows what was sent. After the refusal
  // it takes the correction.
  expect(await user.sees('name')).toHaveDisplayValue('Nova');
  await user.wait(2000);
  await user.type('name', 'Novella');
  await user.press('Desar');
  expect(api.create.mock.calls).toEqual([[{ name: 'Nova' }], [{ name: 'Novella' }]]);
});

test('only an unlocked record is deleted, after a confirmation, and a refusal is explained', async () => {
  const { api, user } = await openCatalogue();
  // Two rows but one link, since the locked record has none.
  expect(user.all('Eliminar')).toHaveLength(1);
  await user.press('Eliminar');
  await user.press('Cancel·lar');
  expect(api.delete).not.toHaveBeenCalled();

  api.delete.mockRejectedValueOnce(refusal(409));
  // The first press is on the row's link, the second on the dialog's button of the same text.
  await user.press('Eliminar');
  await user.press('Eliminar');
  await user.sees('No es pot eliminar, té elements associats');
  await user.press("D'acord");

  // A record that may well be gone is not said to be in use.
  api.delete.mockRejectedValueOnce(new Error('Network Error'));
  await user.press('Eliminar');
  await user.press('Eliminar');
  await user.sees(t('common.errorUnanswered'));
  await user.press("D'acord");

  await user.press('Eliminar');
  await user.press('Eliminar');
  // Four attempts but three calls: the cancelled one never reached the api, and the two failures
  // left the record there to be tried again.
  expect(api.delete.mock.calls).toEqual([[2], [2], [2]]);
  // Once to open, and once after each try.
  expect(api.list).toHaveBeenCalledTimes(4);
});

test('the typed-name sheet confirms only once the name is typed', async () => {
  const onConfirm = jest.fn();
  const user = await renderKit(
    <TypedNameSheet
      open
      onClose={jest.fn()}
      title="Canvi"
      name="Futbol Base"
      fieldLabel="Nom"
      confirmLabel="Aplicar"
      onConfirm={onConfirm}
      inputTestID="typed"
    />,
  );
  await user.type('typed', 'futbol');
  await user.press('Aplicar');
  expect(onConfirm).not.toHaveBeenCalled();

  // The accent, the lower case, the leading space and the doubled space are all forgiven, whereas
  // "futbol" alone lacks a word and leaves the button disabled.
  await user.type('typed', ' fútbol  base');
  await user.press('Aplicar');
  expect(onConfirm).toHaveBeenCalledTimes(1);
});
