#pragma once
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"

// The template of something that the player owns; a missing one is reported.
inline Ref<SceneObject> LoadGoodsTemplate(const std::string& path) {
  Ref<SceneObject> prefab = Content::LoadTemplate(path);
  if (!prefab) GameMessages::Warn("No prefab at path " + path);
  return prefab;
}
