#pragma once
#include "game/data/records/GameTaskType.h"

// Whom a won level is told to, in every mode.
void TellTaskProgress(GameTaskType task, int value);
void TellSignInTipOfProgress();
