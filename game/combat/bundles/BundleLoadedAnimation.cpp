/*
 * Picks a controller name, by upgrade or the single one, and puts the controller from the bundle
 * on the target animator.
 */
#include "game/combat/bundles/BundleLoadedAnimation.h"

#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/animation/Animator.h"

void BundleLoadedAnimation::LoadAnimations(Logic::Weapon::WeaponGeneric& weapon) {
  if (!useSeparateAnimations) return LoadOne();
  auto* enemy = dynamic_cast<IEnemyWeapon*>(&weapon);
  // A unit that is no IEnemyWeapon takes the first entry.
  LoadUpgrade(enemy ? enemy->CatapultUpgrade() : 0);
}

void BundleLoadedAnimation::LoadUpgrade(int upgrade) {
  if (animationsPerUpgrade.empty()) return;
  // With three names, upgrade 5 takes the last and -1 the first. An empty list must return
  // earlier, as its upper limit would be -1.
  Load(animationsPerUpgrade[std::clamp(upgrade, 0, static_cast<int>(animationsPerUpgrade.size()) - 1)]);
}

void BundleLoadedAnimation::Load(const std::string& name) {
  if (name.empty()) return;
  Ref<AnimationController> controller = AssetBundleManager::Instance().GetAnimatorController(bundleType, name);
  if (!controller) return;
  targetAnimator->controller = controller;
  // Raised after the swap, so listeners find the new controller in place.
  AnimatorControllerLoaded(this);
}
