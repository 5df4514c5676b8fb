#pragma once
#include "runtime/object/Fields.h"

class WeaponData;

// An enemy as a level may bring it.
struct EnemySettings {
  Ref<WeaponData> Data;
  int Upgrade = 0;        // counted from 0
  int AppearOnLevel = 0;  // from this level on it may come with that upgrade
  RECORD(Data, Upgrade, AppearOnLevel)
};
