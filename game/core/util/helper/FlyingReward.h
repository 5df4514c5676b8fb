#pragma once
#include "game/combat/effects/EffectManager.h"

class EffectData;

// Coins, jewels or an icon on their way to a counter. Places and lengths are those of the world.
struct FlyingReward {
  Vector2 startPos, targetPos;
  float duration = 1;  // for so long new ones set out
  float speedFly = 65;
  float size = 20;
  Vector2 middlePos{};           // zero: where the effect has it
  float lifetimeMultiplier = 0;  // seconds that each stays at the target
  EffectManager::EffectsType effect = EffectManager::EffectsType::FlyMoney;
  bool useScreenSpaceSize = false;  // speed and size are pixels, times the canvas's scale
  float canvasScaler = 1;
  Ref<EffectData> effectData{};  // in place of the kind
  int maxCount = -1;             // below 1: as the effect has it
};

// Just so many of them, all of which have arrived when the duration is over.
struct CountedFlyingReward {
  Vector2 startPos, targetPos;
  float duration = 1;
  float spawnFraction = 0.5f;  // of the duration, in which they set out
  int count = 1;
  float screenSize = 40;
  float canvasScaleFactor = 1;
  Vector2 middlePosition{};
  EffectManager::EffectsType effect = EffectManager::EffectsType::FlyMoney;
  Ref<EffectData> effectData{};
};
