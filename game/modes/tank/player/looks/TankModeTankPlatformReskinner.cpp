/*
 * Changes the sprites of a platform's modules to those of a given level. The overloads for the
 * whole platform and for one uid both end in the one for a single module, which takes its sprites
 * from one shared provider.
 */
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"

#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tank/player/looks/WeaponSpriteProvider.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/text/Format.h"

WeaponSpriteProvider& TankModeTankPlatformReskinner::GetOrCreateSpriteProvider(int upgrade) {
  // The atlases are read from the tank's data only once; later calls just move the provider to
  // another level.
  if (!cachedProvider) {
    const TankModeTankData& tank = *Get<ITankModeTankFacade>()->Data();
    cachedProvider = std::make_shared<WeaponSpriteProvider>(upgrade, tank.SpriteAtlas(), tank.BrokenSpriteAtlas());
  }
  cachedProvider->SetUpgrade(upgrade);
  return *cachedProvider;
}

void TankModeTankPlatformReskinner::Reskin(int upgrade) {
  for (const Ref<ITankModeTankModule>& module : Get<ITankModeTankPlatform>()->Modules()) Reskin(*module, upgrade);
}

void TankModeTankPlatformReskinner::Reskin(int moduleUid, int upgrade) {
  // Stops at the first module with this uid; if there is none, nothing changes but the log.
  for (const Ref<ITankModeTankModule>& module : Get<ITankModeTankPlatform>()->Modules())
    if (module->Data()->uid == moduleUid) return Reskin(*module, upgrade);
  Log::Error(FormatFixed("Not found module with uid {0} for reskin", moduleUid));
}

void TankModeTankPlatformReskinner::Reskin(ITankModeTankModule& module, int upgrade) {
  WeaponSpriteProvider& sprites = GetOrCreateSpriteProvider(upgrade);
  for (const Ref<Logic::Part::ITankModeWeaponPart>& part : module.Parts()) {
    // A WeaponPart gets its debris dressed as well, while other parts take just the whole sprite.
    // An empty entry fails both tests and is skipped.
    if (auto* breakable = dynamic_cast<WeaponPart*>(part.Get()))
      sprites.TrySetSpriteTo(*breakable);
    else if (part)
      part->SpriteRenderer()->sprite = sprites.GetFullPartSpriteFor(*part);
  }
  if (auto* suspension = dynamic_cast<ISuspensionModule*>(&module)) suspension->UpdateSuspension(upgrade);
}
