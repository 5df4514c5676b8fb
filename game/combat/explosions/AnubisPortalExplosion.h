#pragma once
#include "game/combat/explosions/ExplosionExtension.h"
#include "game/core/sound/SoundName.h"
#include "runtime/time/Tween.h"

class Body;

namespace Logic::Character {
class CharacterBase;
}

namespace Logic::Projectile::Extensions {

// A portal that opens over a stickman, kills and lifts him, sucks him in and closes.
class AnubisPortalExplosion : public ExplosionExtension {
 public:
  enum class State { Disabled = 0, Opening = 1, Working = 2, Closing = 3 };
  // The parameters of Init.
  struct AnubisPortalExplosionSettings {
    Ref<Character::CharacterBase> pulledObjects;
  };

  float pullVelocity = -60;      // below 0 it pulls
  Ref<SceneObject> topPosition;  // its mouth
  Ref<SceneObject> botPosition;
  Ref<SceneObject> rootPosition;  // he is lifted at least so high
  float openingDuration = 0.3f;
  SoundName openPortalSoundName = "Skill_AnubisPortal_Opening";
  float openPortalSoundVolume = 1;
  float deactivatingDelay = 1;
  FIELDS(AnubisPortalExplosion, ExplosionExtension, pullVelocity, topPosition, botPosition, rootPosition,
         openingDuration, openPortalSoundName, openPortalSoundVolume, deactivatingDelay)

  void Init(GameSide owner, const std::any& parameters) override;
  void Explode() override { StartRoutine(Open()); }

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  struct Pulled {
    Ref<Body> body;
    Vector2 from, to;  // of the lift
  };

  void StandOverVictim();
  std::vector<Ref<Body>> ChooseBodies() const;
  void TakeHold();
  Routine Open();
  Routine CloseWhenTimeIsUp();
  bool Draw(const Pulled& one);  // false when it has arrived, or is gone
  void CloseSoon();
  void Close();

  State currentState = State::Disabled;
  bool characterDetected = false;
  Ref<Character::CharacterBase> character;
  std::vector<Pulled> puledBodies;
  Ref<Collider> destroyTrigger;
  Vector3 initialLocalScale{1, 1, 1};
  RoutineHandle deactivator, autodeactivator;
  Tween scaling;
  float timer = 0;
};

}  // namespace Logic::Projectile::Extensions
