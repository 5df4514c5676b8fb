#pragma once
#include "game/characters/operators/angle/AngleOperator.h"

class BossStage;

namespace Logic::Character {

// Serves one stage of a boss. He never flees, and falls with it.
class BossCharacter : public AngleOperator {
  FIELDS(BossCharacter, AngleOperator)

 public:
  using AngleOperator::InitCharacter;
  void InitCharacter(BossStage& stage);
  void StartCharacterEscaping() override {}
  void CharacteKilled() override;
  void StageDestroyed() { CharacteKilled(); }
  void SetFrozen(float duration, bool isSetFrozenMask) override;
  void SetUnfrozen() override;

 protected:
  bool MayFollowAim() const override { return !isEscaping && !IsPlayingForcedAnim(); }
  void AnimatorControll() override { StepOrStop(0.01f); }

 private:
  Ref<BossStage> parentStage;
};

}  // namespace Logic::Character
