/*
 * Converts between the length of an aiming drag, the power of a shot and the impulse given to the
 * stone. Drags are cut to a range and mapped linearly to power, which then scales a fixed throwing
 * vector for the side and weapon. For enemies the drag is drawn at random, around a guess from the
 * positions or from a throw that reaches the tower, or solved backwards from a target. The limits
 * and vectors are shared static state, so LoadMathData has to run before any of this.
 */
#include "game/data/tuning/GameMath.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Physics.h"

namespace {
// Power gained per unit of drag, rounded from (25 - 5) / (12 - 1) = 1.818. It must follow the
// limits set in LoadMathData.
constexpr float powerPerUnit = 1.82f;
constexpr float stoneMass = 10, stoneGravity = 3.5f;

// 0 at the shortest drag, 1 at the longest.
float ShareOfDrag(float distance) {
  float shortest = GameMath::minAimingSwipeDistance, longest = GameMath::maxAimingSwipeDistance;
  // Before LoadMathData both limits are 0.1 and this divides 0 by 0. Afterwards a drag of 6.5
  // gives 5.5 / 11 = 0.5.
  return (std::clamp(distance, shortest, longest) - shortest) / (longest - shortest);
}

Vector2 Mirrored(Vector2 vector) { return {-vector.x, vector.y}; }

// The farther from the tower and the deeper below the character, the harder the pull.
float MiddleOfAim(Vector2 position, Vector2 tower, Vector2 character) {
  // far runs from 0 at 10 units right of the tower to 1 at 75; low from 0 at 15 units above the
  // character to 1 at 15 below. Neither is clamped. near fades out by far = 0.2.
  float far = (position.x - (tower.x + 10)) / 65;
  float low = 1 - (position.y - (character.y - 15)) / 30;
  float near = std::max(0.0f, 1 - far / 0.2f);

  float weakest = 3 - 2 * near, strongest = 8;
  float perDepth = 2 + 5 * (low - 0.5f);
  if (low <= 0.5f) {
    // Both formulas for perDepth give 2 at low = 0.5, so it doesn't jump there.
    perDepth = 2 - 1.5f * (1 - 2 * low);
    strongest -= 6 * near;
    weakest -= 2 * near;
  }
  if (far > 0.6f && low < 0.5f) strongest += 1.25f * (far - 0.6f) / 0.4f;

  // With far and low both 0.5, near is 0 and the pull is 0.5 * 2 + 3 + 0.5 * 5 = 6.5, which makes
  // over 9.5 and under 4.5.
  float pull = low * perDepth + weakest + far * (strongest - weakest);
  float over = pull + 3, under = pull - 2;
  bool mayGoOver = over < 11 && low < 0.6f;
  // Where both shots are allowed, the longer one is taken about one time in four.
  if (under > 2.25f && low > 0.15f) return mayGoOver && Random::Shared().Value() > 0.75f ? over : under;
  if (mayGoOver) return over;
  Dev::Logger::LogError("Think");  // there is no good shot from here
  return 1;
}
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
  // Not unit vectors: their length counts towards the impulse. The weakest power, 5, makes this
  // one (100, 64) before scaling.
  playerCatapult_ShootVector = {20, 12.8f};
  playerDoubleCatapult_ShootVector = {17, 15};
  playerDoubleCatapult_AdditionalShootVector = {17, 12};
  enemyIslandCatapult_ShootVector = {-20, 12.8f};
  enemyGroundCatapult_ShootVector = {-20, 16};
}

float GameMath::AimDistanceToSpoonAngle(float distance, float maxAngle, float minAngle, bool isEnemy) {
  // With angles 80 and 10, an enemy's spoon goes from 10 to 80 as the drag grows, a player's from
  // -80 to -10.
  return (isEnemy ? minAngle : -maxAngle) + AimDistanceToModifySpoonAngle(distance, maxAngle, minAngle);
}

float GameMath::AimDistanceToModifySpoonAngle(float distance, float maxAngle, float minAngle, bool /*isEnemy*/) {
  return (maxAngle - minAngle) * ShareOfDrag(distance);
}

float GameMath::GetShootPower(float aimDistance) {
  if (aimDistance <= minAimingSwipeDistance) return minShootPower;
  // Keeps a full drag at exactly 25, where the rounded rate would give 25.02.
  if (aimDistance >= maxAimingSwipeDistance) return maxShootPower;
  return minShootPower + (aimDistance - minAimingSwipeDistance) * powerPerUnit;
}

Vector2 GameMath::GetCatapultShootVector(GameSide side, float aimDistance, float scaleFactor,
                                         int /*enemyCatapultType*/) {
  // The AI's vector already points left; the second player's is the first one's turned round.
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

Vector2 GameMath::GetCatapultShootVector(Vector3 position, float scaleFactor, bool isStupid) {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  bool hasTower = level && level->towerPosition;
  // With nobody left to aim at, it shoots like the others.
  bool hasAim = hasTower && !level->playerCharacters.empty() && level->playerCharacters[0];
  // Without a level or a tower the origin stands in, so a throw can still be worked out.
  Vector2 tower = hasTower ? level->towerPosition->Position() : Vector3{};
  Vector2 character = hasAim ? level->playerCharacters[0]->transform.Position() : Vector3{};
  return GetCatapultShootVector(position, tower, character, scaleFactor, isStupid && hasAim);
}

Vector2 GameMath::GetCatapultShootVector(Vector2 position, Vector2 tower, Vector2 character, float scaleFactor,
                                         bool isStupid) {
  constexpr float spoonHeight = 8;
  float distance = 0;
  if (isStupid) {
    float middle = MiddleOfAim(position, tower, character);
    // Spreads the shot one unit either way within the limits: a middle of 4.5 draws from 3.5 to
    // 5.5.
    distance = Random::Shared().Range(std::max(middle - 1, minAimingSwipeDistance),
                                      std::min(middle + 1, maxAimingSwipeDistance));
  } else {
    distance = DrawThrow(minAimingSwipeDistance + 4, position + Vector2{0, spoonHeight}, tower,
                         enemyIslandCatapult_ShootVector);
  }
  return enemyIslandCatapult_ShootVector * (minShootPower + (distance - minAimingSwipeDistance) * powerPerUnit) *
         scaleFactor;
}

float GameMath::DrawThrow(float weakest, Vector2 seat, Vector2 tower, Vector2 throwing) {
  constexpr float halfTower = 6;
  // Distance to the near wall, 6 units right of the tower's middle; the throw must go left, with
  // throwing.x negative.
  float across = seat.x - tower.x - halfTower;
  // How far the stone must fall below the straight line of the throw. Falling that far takes
  // sqrt(2 * drop / gravity), which fixes the speed needed to cross in the same time.
  float drop = seat.y - tower.y - throwing.y / throwing.x * across;
  float toWall = minAimingSwipeDistance;
  if (across > 0 && drop > 0) {
    float power = stoneMass * across * std::sqrt(stoneGravity * -Physics::gravity.y / (2 * drop)) / -throwing.x;
    toWall = std::max(toWall, minAimingSwipeDistance + (power - minShootPower) / powerPerUnit);
  }
  // Shifts the whole draw down when the weakest throw would pass over the wall: with weakest 5 and
  // toWall 3, the range 5 to 12 becomes 3 to 10.
  return Random::Shared().Range(weakest, maxAimingSwipeDistance) - std::max(0.0f, weakest - toWall);
}

float GameMath::EnemyAimDistanceToHit(Vector2 seat, Vector2 target) {
  // These constants restate enemyGroundCatapult_ShootVector: 16 / 20 = 0.8, and its length 25.61
  // times powers 5 and 25 - 5 gives the two impulses. Change them together.
  constexpr float slope = 0.8f;
  constexpr float weakestImpulse = 128.06248f, impulseRange = 512.24994f;
  float across = std::fabs(target.x - seat.x), drop = slope * across - (target.y - seat.y);
  // The target lies on or above the line of the throw, and gravity only bends the path below it.
  if (drop <= 0) return -1;
  float speedAcross = across * std::sqrt(stoneGravity * -Physics::gravity.y / (2 * drop));
  // hypot turns the speed across into the speed along the slope.
  float impulse = stoneMass * speedAcross * std::hypot(1.0f, slope);
  float distance = (impulse - weakestImpulse) / impulseRange * 11 + 1;
  return distance > 12 ? -1 : distance;
}
