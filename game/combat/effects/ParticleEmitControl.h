#pragma once
#include "game/core/GameSide.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;

// On the root of every particle effect: one handle for all its emitters. The player's effects keep their pace in slow
// motion.
class ParticleEmitControl : public Component, public IPoolable {
 public:
  std::vector<Ref<ParticleSystem>> emitters;  // all below it, unless content names them
  bool isIgnoreSlowmo = false;
  bool inverceSlowmoEmissionOverDistance = false;  // it also leaves fewer particles on its way then
  FIELDS(ParticleEmitControl, Component, emitters, isIgnoreSlowmo, inverceSlowmoEmissionOverDistance)

  // For each use, once it stands in its place.
  void InitializeParticle(GameSide referencedSide);
  void Play();
  void Stop();
  void SetLoop(bool loopState);
  // The particles that are out live on.
  void EnableEmittion(bool isRemoveFromParent);
  void DisableEmittion(bool isReturnToParent);
  void ReturnToParent();
  void ResetScale();
  void ResetLocalPosition() { transform.SetLocalPosition(defaultLocalPosition); }
  void OnParentObjectDestroy();
  float MaxDuration() const;
  void EditorFillEmiters();

  // Leaves a pooled effect where it is, to die down and go back. Its bearer has none from now on.
  static void LetDieDown(Ref<SceneObject>& borne);

  void InitOnGotFromPool() override;
  void OnCreated() override;
  void OnDisabled() override;

 private:
  struct Emitter {
    Ref<ParticleSystem> system;
    bool initialEmmisionEnabling;
    float initialEmmisionOverDistance;
    std::optional<float> defaultSimulationSpeed;
  };
  template <class Change>
  void EachEmitter(Change change);
  void TimeSlowerActive();
  void TimeSlowerInactive();
  void LeaveSlowMotion();

  std::vector<Emitter> authored;
  Ref<Transform> initParent;
  GameSide side = GameSide::None;
  Vector3 defaultScale, defaultLocalPosition;
};
