/*
 * Declares a speaker whose dance zone reports contacts through a forwarder: Initialize attaches
 * it, EnableMusic and DisableMusic move the zone in and out, and the two trigger callbacks start
 * and stop the dances.
 */
#pragma once
#include "game/level/props/ICollisionDetector.h"
#include "runtime/object/SceneObject.h"

class ChildToParentCollision;
namespace Logic::Character {
class CharacterBase;
}

// While its music plays, the enemy's stickmen in its zone dance.
class DanceSpeaker : public Component, public ICollisionDetector {
 public:
  static constexpr const char* MUSIC_NAME = "SpecialDanceCannon_music";

  Ref<Collider> danceZone;
  Ref<SceneObject> danceParticles;
  FIELDS(DanceSpeaker, Component, danceZone, danceParticles)

  void Initialize(Ref<SceneObject> speakerObject);
  void EnableMusic();
  void DisableMusic();
  void SetEnemysBlind();  // lets all of them dance

  void OnStayChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnExitChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnDisabled() override;

 private:
  void OnDetectCharacter(Logic::Character::CharacterBase& character);
  std::string DanceFor(const Logic::Character::CharacterBase& character);
  std::string NextDance();

  // The forwarder this speaker last registered with, kept to avoid registering twice.
  Ref<ChildToParentCollision> forwarder;
  // Dance numbers from 1 in random order, filled at the first use and kept after that.
  std::vector<int> danceOrder;
  size_t cursor = 0;
};
