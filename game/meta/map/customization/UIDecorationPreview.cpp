#include "game/meta/map/customization/UIDecorationPreview.h"

#include "game/data/customization/DecorationModule.h"
#include "game/level/decorations/BackgroundDecoration.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/graphics/renderers/SortingGroup.h"

namespace UI::Customization {

void UIDecorationPreview::Prepare(Ref<DecorationModule> module) {
  decorationModule = module;
  ShowAsInMenu();
  previewParent = SceneObject::Create("PreviewParent");
  spawnedItems.clear();
  SpawnEquippedTheme();
}

// The shop may look closely at the tank's crew or gun, where the scenery would fill only a part of the screen.
void UIDecorationPreview::ShowAsInMenu() {
  Ref<Camera> camera = Camera::Main();
  shopView = camera ? camera->Get<CameraBrain>() : nullptr;
  if (!shopView) return;
  shopView->SetEnabled(false);
  camera->transform.SetPosition({0, 0, -10});
  camera->size = 18;
}

void UIDecorationPreview::SpawnEquippedTheme() {
  if (decorationModule) PreviewTheme(decorationModule->EquippedTheme());
}

void UIDecorationPreview::PreviewTheme(DecorationTheme theme) {
  if (!decorationModule || theme == currentTheme || (!spawnedItems.contains(theme) && !SpawnTheme(theme))) return;
  for (const auto& [its, scenery] : spawnedItems) scenery->object.SetActive(its == theme);
  currentTheme = theme;
}

void UIDecorationPreview::PreviewItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId,
                                      bool isSelected) {
  if (auto scenery = Shown(theme)) scenery->PreviewItem(slot, itemId, isSelected);
}

void UIDecorationPreview::EnableHighlight(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId,
                                          bool isSelected) {
  if (auto scenery = Shown(theme)) scenery->EnableHighlight(slot, itemId, isSelected);
}

void UIDecorationPreview::ClearPreview(DecorationTheme theme) {
  if (auto scenery = Shown(theme)) scenery->ClearPreview();
}

void UIDecorationPreview::ClearPreview(DecorationTheme theme, DecorationItemId itemId) {
  if (auto scenery = Shown(theme)) scenery->ClearPreview(itemId);
}

void UIDecorationPreview::OnDestroyed() {
  Destroy(previewParent);
  if (shopView) shopView->SetEnabled(true);
}

Ref<Decoration::BackgroundDecoration> UIDecorationPreview::Shown(DecorationTheme theme) const {
  return theme == currentTheme && spawnedItems.contains(theme) ? spawnedItems.at(theme) : nullptr;
}

bool UIDecorationPreview::SpawnTheme(DecorationTheme theme) {
  std::string path = decorationModule->GetThemePrefab(theme);
  Ref<SceneObject> model = path.empty() ? nullptr : Content::LoadTemplate(path);
  if (!model || !model->Get<Decoration::BackgroundDecoration>()) return false;
  Vector3 place = (spawnPoint ? spawnPoint->Position() : Vector3()) + decorationModule->GetThemeOffset(theme);
  Ref<SceneObject> scenery = Copy(model, place, {}, previewParent->transform);
  auto& group = scenery->Add<SortingGroup>();
  group.sortingLayer = "UI";
  group.order = 50;
  spawnedItems[theme] = scenery->Get<Decoration::BackgroundDecoration>();
  return true;
}

}  // namespace UI::Customization
