/** Reserve teams: the emblems of the professional teams in an ellipse. */

export {};
