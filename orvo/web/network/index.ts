/** Clients of the network analysis: routes, facilities, service areas. */

export {};
