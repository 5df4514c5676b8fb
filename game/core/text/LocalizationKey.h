#pragma once
#include "runtime/object/Enum.h"

// The texts that are named by a value: its name is the key. Content stores the name, so the order is free.
ENUM(LocalizationKey, None, AfterDay, Defeat, Exit, ExitMode, FirstGiftTip, GoToShop, SecretLevel_Tip, BonusLevels_Wait,
     UnlockedAfter, WaveIncoming)
