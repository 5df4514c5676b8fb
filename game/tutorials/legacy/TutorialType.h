#pragma once
#include "runtime/object/Enum.h"

// The tutorials that are a window. Each name is that of its window, and the key that is saved once it is done.
ENUM(TutorialType, None, TutorialOwlKill, TutorialMapOwlTable, TutorialPuzzleCardNeed, TutorialPuzzleGameplay,
     TutorialPuzzleComplete, TutorialSecretLevelKillEnemy)

// Their names are keys of saved values.
ENUM(SaveKey, OWL_FLY_COUNTER, AIMING_HELPER_WINDOW_CLOSE)
