#pragma once
#include <memory>
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Boosters::Implementations {

// What a booster does. Whoever grants one copies its template into the level and activates it, once; it acts until
// the copy is destroyed.
class ABooster : public Component {
 public:
  static constexpr const char* PERCENTAGE_FORMAT = "##0%";
  static constexpr const char* PERCENTAGE_FORMAT_INT = "##0";

  PlaySoundSettings activationSoundEffect;
  FIELDS(ABooster, Component, activationSoundEffect)

  virtual std::unique_ptr<IBoosterSettings> Settings() const { return nullptr; }
  virtual void Activate() = 0;
  // False when the player lacks what it acts on. Templates are asked too.
  virtual bool CanAssign() const { return true; }
  OPERATIONS(Component, Activate)

  void OnDestroyed() final { Teardown(); }

 protected:
  // Undoes or stops what Activate began, if it was called at all.
  virtual void Teardown() = 0;
  virtual void PlayActivationSound();

  // The activation sound now, and another one later, even if the booster has gone by then.
  void PlaySounds(const PlaySoundSettings& second, float delay) const {
    PlaySounds(activationSoundEffect, second, delay);
  }
  static void PlaySounds(const PlaySoundSettings& first, const PlaySoundSettings& second, float delay);
  static void PlayLater(Ref<Component> host, const PlaySoundSettings& sound, float delay);
  static std::string Percent(float share);  // 0.2 is "20"
  static std::unique_ptr<IBoosterSettings> Figures(std::vector<std::string> figures);
  static std::string Gain(float multiplier);  // 2 is "100%"
};

}  // namespace Logic::Boosters::Implementations
