#pragma once
#include "runtime/object/Fields.h"

// Where the wheel's cycle stands, in a snapshot of the player's progress.
struct FortuneWheelSaveGameContainer {
  int spinType = 0, nextMultiplier = 0, goldSpin = 0, goldPrice = 0, premium = 0;
  RECORD(spinType, nextMultiplier, goldSpin, goldPrice, premium)

  void CollectData(int type, int multiplier, int gold, int price, int isPremium) {
    *this = {type, multiplier, gold, price, isPremium};
  }
  void ReadData() const;
};
