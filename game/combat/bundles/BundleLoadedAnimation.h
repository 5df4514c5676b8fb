#pragma once
#include "game/data/records/AssetBundleType.h"
#include "runtime/object/SceneObject.h"

class Animator;
namespace Logic::Weapon {
class WeaponGeneric;
}

// Gives an animator of a unit its controller from a bundle: one for the unit, or one for each upgrade. Where the bundle
// has none, the animator keeps its own.
class BundleLoadedAnimation : public Component {
 public:
  Ref<Animator> targetAnimator;
  AssetBundleType bundleType = AssetBundleType::NONE;
  bool useSeparateAnimations = false;
  std::string animationName;
  std::vector<std::string> animationsPerUpgrade;
  FIELDS(BundleLoadedAnimation, Component, targetAnimator, bundleType, useSeparateAnimations, animationName,
         animationsPerUpgrade)

  Event<Ref<BundleLoadedAnimation>> AnimatorControllerLoaded;

  void LoadAnimations(Logic::Weapon::WeaponGeneric& weapon);
  void LoadOne() { Load(animationName); }
  void LoadUpgrade(int upgrade);

 private:
  void Load(const std::string& name);
};
