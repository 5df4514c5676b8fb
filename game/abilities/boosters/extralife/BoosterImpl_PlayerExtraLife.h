/*
 * Holds a number of free continues and offers one when the endless mode asks for it. The effects
 * are to be set between construction and Activate. Dispose must come before the object goes,
 * because events and callbacks refer to it from Activate on.
 */
#pragma once
#include "game/abilities/boosters/model/ABoosterImpl_ForPlayerWeapon.h"
#include "game/abilities/boosters/model/BoosterEffects.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"
#include "game/modes/endless/logic/EndlessModeController.h"

namespace Logic::Boosters::Implementations::Model {

// Answers the player's fall with a moment of slow motion and a continue, as long as it has one left.
class BoosterImpl_PlayerExtraLife : public IBoosterImplementation {
 public:
  BoosterImpl_PlayerExtraLife(int useSount, Ref<Global::EndlessModeController> endlessMode);

  EffectsType EffectForPending = EffectsType::None, EffectForTrigger = EffectsType::None;

  bool IsExpired() const { return useSount < 1; }
  void Activate() override;
  void Dispose() override;

 private:
  using Vote = Global::EndlessModeController::GameContinuationPropositionEventArgs;
  static constexpr const char* tag = "BoosterImpl_PlayerExtraLife-GameContinuationValidationHandler";

  void PlaceHeart(const PlayerWeaponController& player);
  void GameContinuationValidationHandler(Vote& args);
  static Routine SlowDownAndContinue(std::function<void()> apply);
  void OnSceneChange();

  // Uses left: at least 1 after construction, one less after each answered vote.
  int useSount;
  // Kept so that a scene change can stop a slow motion that is still under way.
  RoutineHandle slowMotion;
  Ref<Global::EndlessModeController> endlessMode;
  std::optional<LambdaBoosterImpl_ForPlayerWeapon> playerWeaponReady;
  Ref<SceneObject> pendingEffect;
  // Where the last heart was placed, and where the broken one appears; empty until there has been
  // a heart.
  std::optional<Vector3> effectPositon;
};

}  // namespace Logic::Boosters::Implementations::Model
