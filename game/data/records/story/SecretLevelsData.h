#pragma once
#include "runtime/graphics/Sprite.h"

// The puzzle that a secret level lies behind.
struct SecretLevel {
  Ref<Sprite> sprite;  // the whole picture
  std::string atlasPuzzlePath = "Sprites/SecretLevels/";
  std::vector<int> slotIndex = std::vector<int>(15);  // the order in which the cards fill it
  RECORD(sprite, atlasPuzzlePath, slotIndex)
};

class SecretLevelsData : public Asset {
 public:
  int allowSecretLevelAfterLevel = 25;
  std::vector<SecretLevel> secretLevel;
  FIELDS(SecretLevelsData, Asset, allowSecretLevelAfterLevel, secretLevel)
};
