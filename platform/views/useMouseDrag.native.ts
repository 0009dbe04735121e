export function useMouseDrag() {}
