// The library as one script. It exports nothing: pages use the globals that loading it leaves.
import './index.ts';
