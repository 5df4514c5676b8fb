#pragma once
#include "runtime/math/Vector.h"

// Numbers that many parts of the game share. Durations are seconds, chances percent.
struct GameConsts {
  // Stickmen
  static constexpr float chanceActivHatForCharacter = 100;
  static constexpr float chanceHatFlyInCharacter = 75;  // at a hit
  static constexpr float movingCharacterGroundOffset = 1.5f;

  // Fire, acid, black holes; damages are per second
  static constexpr float fireDurationFromSaw = 2.5f;
  static constexpr float fireDamagePerSecondFromSaw = 65;
  static constexpr float acidExplosionRadius = 5.5f;
  static constexpr float acidDurationTime = 3;
  static constexpr float acidDamagePerSecond = 40;
  static constexpr float blackHoleDurationTime = 4;
  static constexpr float acidSkillWeaponDamage = 60;
  static constexpr float acidSkillCharacterDamage = 30;
  static constexpr float acidSkillDurationTime = 3;

  // Frost holds the player for a shorter time
  static constexpr float frozenDuration = 7;
  static constexpr float frozenDurationOnPlayer = 5;
  static constexpr float frozenDurationOnTower = 5;
  static constexpr float frozenDurationOnProjectile = 7;

  // Projectiles
  static constexpr float defaultProjectileGravityScale = 3.5f;
  static constexpr int defaultProjectileSortingOrder = -32000;
  static constexpr int minSpashDamagePercentFromMax = 10;
  static constexpr int projectileDestroyReward = 2;

  // The course of a level
  static constexpr int delayStartLevel = 1;
  static constexpr float delayDestroyWeapon = 2;
  static constexpr float delayDestroyWeaponMultiplayer = 1;
  static constexpr float continuePercentCost = 0.7f;  // of the gold collected in the level
  static constexpr int timeToShowLevelContinueProposal = 5;
  static constexpr float durationDirtEffect = 9;
  static constexpr float durationSnowEffect = 9;
  static constexpr float durationOwlFly = 14;
  static constexpr int numberOwlForDecrementDuration = 3;
  static constexpr float anubisArmourMoneyMultiplier = 0.5f;

  // Helicopters aim the farther the closer they are to the first x; both in shares of the view
  static constexpr Vector2 maxEvasionPosViewport{0.3f, 0.9f};
  static constexpr Vector2 minEvasionPosViewport{0.9f, 0.55f};

  // Multiplayer
  static constexpr int maxMultiplayerDamage = 999999;
  static constexpr int needOpenLevelForEnterInMultiplayer = 20;

  // What opens what, and what it earns
  static constexpr int needStarsForOpenNextBonusLevel = 25;
  static constexpr int amountBonusLevelsInSeason = 9;
  static constexpr int needStarsForOpenBonusMarker = 30;
  static constexpr int needCardsForOpenSecretLevel = 15;
  static constexpr int numberPlayerTasks = 3;
  static constexpr int levelToCheckStarterPack = 100;
  static constexpr int rewardForAuthorization = 20;

  static constexpr int fadeBackgroundTutorialOrderLayer = 999;
  static constexpr int cheatOnClickDamage = 999999;
};
