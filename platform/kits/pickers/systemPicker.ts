import { create } from 'zustand';

/** On iOS the system's pickers come up beneath our modals, which hide meanwhile (views/Modal). */
export const useSystemPicker = create(() => ({ isOpen: false }));

export async function withSystemPicker<Choice>(choose: () => Promise<Choice>): Promise<Choice> {
  useSystemPicker.setState({ isOpen: true });
  try {
    return await choose();
  } finally {
    useSystemPicker.setState({ isOpen: false });
  }
}
