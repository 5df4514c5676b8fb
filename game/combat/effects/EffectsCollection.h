/*
 * Names effects by resource path, so that holding the collection loads none of them.
 * ElectroshockPart() wraps its path in a LazyEffect on the first request, and the prefab is loaded
 * when EffectData() is first called on that wrapper.
 */
#pragma once
#include "game/combat/effects/EffectData.h"
#include "game/core/caching/ResourcesPath.h"
#include "game/core/util/ScriptableSingleton.h"

// Effects that few games see, and that are loaded only when one does.
class EffectsCollection : public ScriptableSingleton<EffectsCollection> {
 public:
  using EffectPath = ResourcesPath<EffectData>;

  // Loads its effect once.
  class LazyEffect {
   public:
    explicit LazyEffect(EffectPath path) : resourcesPath(std::move(path)) {}
    const EffectPath& ResourcesPath() const { return resourcesPath; }
    // A load that yields null is not remembered: the next call tries again.
    Ref<::EffectData> EffectData() {
      return effectPrefab ? effectPrefab : effectPrefab = resourcesPath.LoadFromResources();
    }

   private:
    EffectPath resourcesPath;
    Ref<::EffectData> effectPrefab;
  };

  EffectPath ShopTeleport, electroshockPart, PaladinRevive, PaladinReviveTankMode, PaladinDemolitionWave,
      PaladinDemolitionWaveEffect;
  FIELDS(EffectsCollection, Asset, ShopTeleport, electroshockPart, PaladinRevive, PaladinReviveTankMode,
         PaladinDemolitionWave, PaladinDemolitionWaveEffect)

  LazyEffect& ElectroshockPart() {
    // A path that differs from the cached one rebuilds the wrapper and drops its loaded prefab.
    // Fetch the reference anew instead of keeping it, since emplace replaces the object behind it.
    if (!electroshockPartCache || electroshockPartCache->ResourcesPath().Value() != electroshockPart.Value())
      electroshockPartCache.emplace(electroshockPart);
    return *electroshockPartCache;
  }

 private:
  std::optional<LazyEffect> electroshockPartCache;
};
