#pragma once
#include "game/characters/aiming/BallisticAim.h"

class LineRenderer;
class SpriteRenderer;

namespace Logic::Character {

// The limbs, the bow and the string that an archer's aim moves. His left arm holds the bow; his right forearm slides
// back along its upper arm to draw.
class BowRig : public BallisticAim {
 public:
  static constexpr float armRatio = 0.4334147f;

  Ref<Transform> R_arm, L_arm, R_arm_part, L_arm_part, head, bow, bow_point;
  Ref<SpriteRenderer> R_arm_spr_rnd;
  Ref<LineRenderer> bowstring;
  std::vector<Vector3> bowStringPositions;  // at rest
  float k = armRatio;
  float offset = 0;      // the right forearm's height at rest
  bool shooted = false;  // an arrow has just left

  void ResetShhoting();
  void Reset_R_arm_part();
  void ResetBowString();
  void ReleaseBow();

 protected:
  float ForearmRestHeight() const;
  float BowArmLead(float bowAngle) const;  // by how much the left arm is turned farther than the bow
  void TurnHead(float bowAngle);
  void LowerForearm();
  void LoosenForearm();
  void DropArrow(Ref<SceneObject> nocked);
  static float ReleaseDelay();
};

}  // namespace Logic::Character
