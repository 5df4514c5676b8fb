#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"

#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Weapon {

void DestroyedUnitExplosion::Initialize(Ref<Component> owner, const std::vector<Ref<WeaponPart>>& parts) {
  holder = owner;
  weaponParts = parts;
  effector->SetActive(false);
  if (cache) return;

  Ref<Transform> blast = effector->transform;
  cache.emplace();
  cache->CacheValue(Ref<Transform>(blast->Parent()), [blast](Ref<Transform> parent) { blast->SetParent(parent); });
  cache->CacheValue(blast->LocalPosition(), [blast](Vector3 place) { blast->SetLocalPosition(place); });
  cache->CacheValue(blast->LocalRotation(), [blast](Quaternion turn) { blast->SetLocalRotation(turn); });
}

void DestroyedUnitExplosion::Restore() {
  if (cache) cache->Restore();
  effector->SetActive(false);
}

void DestroyedUnitExplosion::DoEffect() {
  BurstHalfOfTheParts();

  // The part that carried it may be gone.
  Transform& blast = effector->transform;
  blast.SetParent(nullptr);
  effector->SetActive(true);
  InvokeDelayed(holder, effectorDuration, [this] { effector->SetActive(false); });

  if (explosionFx)
    explosionFx->BuilderAutoReturned(5)
        .WithPosition(blast.Position())
        .WithRotation(blast.Rotation())
        .WithLossyScale(blast.WorldScale())
        .GetOrCreate();
  SoundsManager::PlaySound(explosionSfx);
}

void DestroyedUnitExplosion::BurstHalfOfTheParts() {
  auto whole = Where(weaponParts, [](const auto& part) { return part && !part->IsDestroyed(); });
  Shuffle(whole);
  whole.resize(std::min(whole.size(), weaponParts.size() / 2));
  for (const Ref<WeaponPart>& part : whole) part->PartDestroyed(false);
}

}  // namespace Logic::Weapon
