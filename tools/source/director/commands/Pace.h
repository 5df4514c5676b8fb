#pragma once

// Units that are tried shoot at one pace, however much the game eases the first fight of a launch. A script may set
// another one after the first of them.
void TryAtOnePace();
