#pragma once
#include "runtime/math/Vector.h"

enum class GameSide : int;

// How a drag of the finger becomes a catapult's shot. The aim distance is the drag's length in world units.
class GameMath {
 public:
  static inline float maxAimingSwipeDistance = 0.1f;
  static inline float minAimingSwipeDistance = 0.1f;
  static inline float minShootPower = 0.1f;
  static inline float maxShootPower = 0.1f;
  static inline float playerCannonMinShootPower = 0.1f;
  static inline float playerCannonMaxShootPower = 0.2f;
  static inline float playerCannonPowerCoef = 0.01f;
  static inline float playerBallistaMinShootPower = 0.1f;
  static inline float playerBallistaMaxShootPower = 0.2f;
  static inline float playerBallistaPowerCoef = 0.01f;
  static inline Vector2 playerCatapult_ShootVector{0.1f, 0.1f};
  static inline Vector2 playerDoubleCatapult_ShootVector{0.1f, 0.1f};
  static inline Vector2 playerDoubleCatapult_AdditionalShootVector{0.1f, 0.1f};
  static inline Vector2 enemyIslandCatapult_ShootVector{-0.1f, 0.1f};
  static inline Vector2 enemyGroundCatapult_ShootVector{-0.1f, 0.1f};

  // Sets the values to play with; until then nothing shoots farther than a hand's breadth.
  static void LoadMathData();

  static float AimDistanceToSpoonAngle(float distance, float maxAngle, float minAngle, bool isEnemy);
  // To be added to the angle at which the spoon rests.
  static float AimDistanceToModifySpoonAngle(float distance, float maxAngle, float minAngle, bool isEnemy = false);
  static float BallistaRotateToCharacterAnimation() { return 0; }
  static float GetShootPower(float aimDistance);
  // For a plain stone, on the line along which all enemies throw; -1 when no throw gets there.
  static float EnemyAimDistanceToHit(Vector2 seat, Vector2 target);

  // Of an enemy that doesn't aim, by the weakest throw that it usually makes. From a high seat even that one passes
  // over a tower that is near: there all are so much weaker that it meets the wall's foot.
  static float DrawThrow(float weakest, Vector2 seat, Vector2 tower, Vector2 throwing);

  // All of these are impulses.
  static Vector2 GetCatapultShootVector(GameSide side, float aimDistance, float scaleFactor, int enemyCatapultType = 0);
  static Vector2 GetDoubleCatapultShootVector(GameSide side, float aimDistance, float scaleFactor, bool isAdditional);
  // Of an enemy that needs nobody to aim it. It throws as far as the player's tower or farther; only the one called
  // stupid looks where it stands to the tower and its first character.
  static Vector2 GetCatapultShootVector(Vector3 position, float scaleFactor, bool isStupid);
  static Vector2 GetCatapultShootVector(Vector2 position, Vector2 tower, Vector2 character, float scaleFactor,
                                        bool isStupid);
};
