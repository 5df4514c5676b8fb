#pragma once

enum class GameTaskType : int;

// Whom a won level is told to, in every mode.
void TellTaskProgress(GameTaskType task, int value);
void TellSignInTipOfProgress();
