#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/storage/Saved.h"

// Least form: keeps the count of spins.
class WheelFortuneManager : public Singleton<WheelFortuneManager> {
  FIELDS(WheelFortuneManager, Singleton)

 public:
  void SetNumberSpin(int numberSpin) { Saved::SetInt("CounterSpin", numberSpin); }
};
