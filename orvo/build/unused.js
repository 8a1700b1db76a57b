// Stands in for libraries that another one would only load for what the SDK never asks of it.
export default undefined;
