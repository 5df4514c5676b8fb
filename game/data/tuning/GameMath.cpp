#include "game/data/tuning/GameMath.h"

namespace {
constexpr float powerPerUnit = 1.82f;

// 0 at the shortest drag, 1 at the longest.
float ShareOfDrag(float distance) {
  float shortest = GameMath::minAimingSwipeDistance, longest = GameMath::maxAimingSwipeDistance;
  return (std::clamp(distance, shortest, longest) - shortest) / (longest - shortest);
}

Vector2 Mirrored(Vector2 vector) { return {-vector.x, vector.y}; }
}  // namespace

void GameMath::LoadMathData() {
  maxAimingSwipeDistance = 12;
  minAimingSwipeDistance = 1;
  minShootPower = 5;
  maxShootPower = 25;
  playerCannonMinShootPower = 2;
  playerCannonMaxShootPower = 23;
  playerCannonPowerCoef = 3;
  playerBallistaMinShootPower = 2;
  playerBallistaMaxShootPower = 21;
  playerBallistaPowerCoef = 2.7f;
  playerCatapult_ShootVector = {20, 12.8f};
  playerDoubleCatapult_ShootVector = {17, 15};
  playerDoubleCatapult_AdditionalShootVector = {17, 12};
  enemyIslandCatapult_ShootVector = {-20, 12.8f};
  enemyGroundCatapult_ShootVector = {-20, 16};
}

float GameMath::AimDistanceToSpoonAngle(float distance, float maxAngle, float minAngle, bool isEnemy) {
  return (isEnemy ? minAngle : -maxAngle) + AimDistanceToModifySpoonAngle(distance, maxAngle, minAngle);
}

float GameMath::AimDistanceToModifySpoonAngle(float distance, float maxAngle, float minAngle) {
  return (maxAngle - minAngle) * ShareOfDrag(distance);
}

float GameMath::GetShootPower(float aimDistance) {
  if (aimDistance <= minAimingSwipeDistance) return minShootPower;
  if (aimDistance >= maxAimingSwipeDistance) return maxShootPower;
  return minShootPower + (aimDistance - minAimingSwipeDistance) * powerPerUnit;
}

Vector2 GameMath::GetCatapultShootVector(GameSide side, float aimDistance, float scaleFactor) {
  Vector2 vector = side == GameSide::AI        ? enemyGroundCatapult_ShootVector
                   : side == GameSide::Player2 ? Mirrored(playerCatapult_ShootVector)
                                               : playerCatapult_ShootVector;
  return vector * GetShootPower(aimDistance) * scaleFactor;
}

Vector2 GameMath::GetDoubleCatapultShootVector(GameSide side, float aimDistance, float scaleFactor, bool isAdditional) {
  Vector2 vector = isAdditional ? playerDoubleCatapult_AdditionalShootVector : playerDoubleCatapult_ShootVector;
  if (side == GameSide::Player2) vector = Mirrored(vector);
  return vector * GetShootPower(aimDistance) * scaleFactor;
}
