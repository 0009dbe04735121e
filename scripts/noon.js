// Tests live at about noon, whenever they run: "today" lasts for all of one, and an hour ago was the same day.
const hoursBehind = new Date().getUTCHours() - 12;
process.env.TZ = `Etc/GMT${hoursBehind < 0 ? '' : '+'}${hoursBehind}`;
