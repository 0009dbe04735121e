import { fireEvent, render, screen } from '@testing-library/react-native';
import { createElement, type ComponentProps } from 'react';
import { ExpertsCertificates, type CertificateTheme } from '..';
import { CertificateStatus } from '../enums';

const group = { start: '', end: '' };
const theme = {
  colors: { text: {}, border: {}, gradient: group, layout: { secondary: {} } },
  styles: {},
} as CertificateTheme;
const actions = {
  backButtonPress: jest.fn(),
  handleUploadCertificate: jest.fn(),
  handleViewPress: jest.fn(),
  handleDeletePress: jest.fn(),
};
const trackTapCertificateCard = jest.fn();

const thesis = {
  id: 42,
  title: 'Thesis',
  subtitle: 'Under review',
  status: CertificateStatus.PENDING,
  file: 'a.pdf',
};
const apiConfig = { header: 'Yours', subtitle: 'Upload some', footer: 'Another one?', canUpload: true };

type State = ComponentProps<typeof ExpertsCertificates>['state'];
function draw(state: Partial<State>) {
  const whole = { initialFetching: false, isUploading: false, isDeleting: false, apiConfig, ...state };
  const eventsActions = { trackTapCertificateCard };
  render(createElement(ExpertsCertificates, { theme, actions, eventsActions, state: whole }));
}

beforeEach(() => jest.clearAllMocks());

const some = { certificateList: [thesis] };
const limited = { ...apiConfig, canUpload: undefined };
test.each<[string, Partial<State>, string[]]>([
  ['the first load wins', { ...some, initialFetching: true, isUploading: true }, []],
  ['an upload hides the list', { ...some, isUploading: true }, ['Uploading Certificate...']],
  ['so does a delete', { ...some, isUploading: true, isDeleting: true }, ['Deleting Certificate...']],
  ['a list', some, ['Yours', 'Thesis', 'Another one?', 'Upload']],
  ['a list at its limit', { ...some, apiConfig: limited }, ['Yours', 'Thesis', 'Another one?']],
  ['no heading, no footer', { ...some, apiConfig: { ...apiConfig, header: '', footer: '' } }, ['Thesis']],
  ['nothing yet', {}, ['No Certificates', 'Upload some']],
  ['nothing, and no upload', { apiConfig: limited }, ['No Certificates', 'Upload some', 'Another one?']],
  ['no answer', { apiConfig: null }, []],
])('%s', (_, state, shown) => {
  draw(state);
  const every = ['Yours', 'Thesis', 'Another one?', 'Upload', 'No Certificates', 'Upload some'];
  const busy = ['Uploading Certificate...', 'Deleting Certificate...'];
  const found = [...every, ...busy].filter((text) =>
    screen.queryByText(text, { includeHiddenElements: true }),
  );
  expect(found.toSorted()).toEqual(shown.toSorted());
});

test('“Upload Certificate” waits for leave to upload', () => {
  draw({ apiConfig: limited });
  fireEvent.press(screen.getByRole('button', { name: 'Upload Certificate' }));
  expect(actions.handleUploadCertificate).not.toHaveBeenCalled();
});

test('a certificate without a file opens nothing, and reports nothing', () => {
  draw({ certificateList: [{ ...thesis, file: '' }] });
  fireEvent.press(screen.getByRole('button', { name: 'Thesis, Under review' }));
  expect(actions.handleViewPress).not.toHaveBeenCalled();
  expect(trackTapCertificateCard).not.toHaveBeenCalled();
});
