#pragma once

// The player has asked for everything mirrored, with his tower on the right. Never in tank mode.
bool IsRightHandLayout();
