#pragma once
#include "game/characters/aiming/BowRig.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Character {

class CharacterBase;

ENUM(StateArcher, NONE = 0, RELEASE_BOW = 1, FINF_ANGLE_AND_POWER = 2, LAUNCHING_ARROW = 3, RELEASE_ARROW = 4,
     ROTATE = 5)

// What the enemy's archers share, whether they shoot one arrow or several: the draw to the left, and its scatter.
class EnemyBow : public BowRig {
 public:
  bool IsRechargeAnimationPlaying = true;  // he lowers the bow after a shot, and aims only when his clip has ended
  float timeOfRotating = 1;                // four times the seconds that a draw takes

  StateArcher state = StateArcher::NONE;
  Ref<CharacterBase> characterControl;
  Ref<Weapon::WeaponGeneric> weaponGeneric;
  int archerUpgrade = 0;
  bool isStupid = false;

  void SetEnemyStupid(bool stupid) { isStupid = stupid; }
  void RotateHandsAndBow(float bowAngle, float draw, bool recharge);

 protected:
  void TakeUpBow(CharacterBase& character);
  float DrawShotDelay() const;
  float Scatter() const;  // the shorter the delay was, the wider
  static float Miss(float least, float most);
  Vector2 LaunchImpulse(float powerOffset);
  void FinishShot();

  // Moves the bow to the aim or, to recharge, back from it.
  Routine MoveBow(bool recharge);
  Routine WhileFrozen();
  Routine WhileForced();
  Routine WhileRecharging();

  RoutineHandle rotating, delaying, launching, releasingBow, releasingArrow;
};

}  // namespace Logic::Character
