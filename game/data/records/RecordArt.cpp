/*
 * Finds a record's icon or sheet, in its bundle by bare name or in the packaged content below a
 * folder. The bundle comes first and ignores the folder; a packaged icon missing from the folder
 * is tried again by name alone.
 */
#include "game/data/records/RecordArt.h"

#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"

Ref<Sprite> RecordArt::Icon(const std::string& folder, const std::string& name) const {
  if (isInBundle) return AssetBundleManager::Instance().LoadSpriteByName(bundle, name);
  // Without this, an empty name would ask for the bare folder.
  if (name.empty()) return nullptr;
  Ref<Sprite> icon = Content::Load<Sprite>(folder + name);
  return icon ? icon : Content::Load<Sprite>(name);  // most icons are the unit's own drawing
}

SpriteSheet RecordArt::Sheet(const std::string& folder, const std::string& name) const {
  if (isInBundle) return AssetBundleManager::Instance().GetAllSpritesFromTexture(bundle, name);
  return name.empty() ? SpriteSheet() : SpriteSheet(folder + name);
}
