#include "game/meta/map/islands/MainMapIsland.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/islands/MainMapIslandLoading.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/PolygonCollider.h"
#include "runtime/storage/Saved.h"

void MainMapIsland::OnEnabled() {
  SetIslandSeason();
  if (isIslandReady) SetStickmanAnimation();
}

void MainMapIsland::OnPhysicsStep() {
  if (!isIslandReady || !islandRigidbody || !islandTargetTransform) return;
  Vector3 target = islandTargetTransform->Position();
  islandRigidbody->MoveTo({target.x, target.y});
}

bool MainMapIsland::IslandBlocked() const { return !loading->IsUnblocked(); }

void MainMapIsland::SetIslandState(bool state) {
  object.SetActive(state);
  ShowBridges(state);
}

void MainMapIsland::ShowBridges(bool shown) {
  for (Ref<SceneObject> bridge : bridgeFromIsland) bridge->SetActive(shown && !blockedForComingLater);
}

void MainMapIsland::SetIslandSeason() {
  if (isIslandReady || !AssetBundleManager::Instance().IsPlayerIslandSpriteLoaded(islandData)) return;
  loading->Initialize(this);
  LoadIslandImage();
  ShowBridges(true);
  isIslandReady = true;
}

void MainMapIsland::LoadIslandImage() {
  Ref<Sprite> picture = AssetBundleManager::Instance().GetMapIslandSprite(islandData);
  if (!picture) {
    GameMessages::Warn("Ther is no island sprite for " + islandData->islandName);
    return object.SetActive(false);
  }
  if (!islandSprite) return;
  islandSprite->sprite = picture;
  if (Ref<PolygonCollider> shape = GetBelow<PolygonCollider>()) shape->SetPaths(picture->Outline());
  islandName->text = LocalizationManager::GetTextByKey(islandData->keyName);
}

void MainMapIsland::SetStickmanAnimation() {
  int count = static_cast<int>(islandStickmanAnimations.size());
  int chosen = islandData == MapIslandContainer::Instance().summer
                   ? std::exchange(winterAnimationChange, !winterAnimationChange)
                   : Random::Shared().Range(0, count);
  if (chosen >= count) return;
  for (int i = 0; i < count; i++) islandStickmanAnimations[i]->SetActive(i == chosen && !IslandBlocked());
}

void MainMapIsland::SetSpriteRenderersTint(Color tint) {
  std::vector<Ref<SceneObject>> roots = bridgeFromIsland;
  roots.push_back(object);
  for (Ref<SceneObject> root : roots)
    for (Ref<Renderer> drawn : root->GetAllBelow<Renderer>(Inactive::Include)) {
      bool takesTint = drawn->Get<SpriteRenderer>() || drawn->Get<LineRenderer>();
      if (takesTint && drawn->object.Tag() != "SkipIslandTint") drawn->color = tint;
    }
}

void MainMapIsland::ShakeAfterBlockedClick() {
  if (shakeTween.IsActive()) return;
  shakeTween = Tween::Sequence().Append(ShakePosition(islandTargetTransform, {0.15f, 0.15f, 0}, 0.5f)).Wait(0.25f);
}

void MainMapIsland::IslandClick() {
  if (MainMapCameraController::instance->IsDrag()) return;
  IslandBlocked() || blockedForComingLater ? ExplainLock() : Enter();
}

void MainMapIsland::Enter() {
  if (!Saved::Has("MapIslandClicked")) {
    TutorialManager::Instance().TutorialClicked(TutorialManager::ShopTutorialState::MAP_ISLAND, "MapIslandClicked");
    TutorialManager::Instance().HideFinger();
    Saved::SetInt("MapIslandClicked", 1);
  }
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {{"type", "TankMode_IslandSummer"}});
  Vector3 swollen = islandSprite->transform.LocalScale() + Vector3{0.025f, 0.025f, 0};
  ScaleTo(islandSprite->transform, swollen, 0.1f).Loops(2, Tween::BackAndForth).Owner(this).OnEnd([this] {
    SoundsManager::PlaySound("Map_ClickOnNameplate");
    MainMapController::instance->SeasonEnter(islandData, false);
  });
}

void MainMapIsland::ExplainLock() {
  SoundsManager::PlaySound("Map_ClickOnNameplate");
  int levelBefore = islandData->GetAbsoluteFirstLevelIndex() - 1;
  bool isReached = levelBefore >= 0 && Logic::Global::DataManager::instance->GetLevelStatistics(levelBefore) > 0;
  if (isReached || blockedForComingLater) return loading->OnLockedClick();
  MainMapController::instance->ClickBlockedIsland();
  ClickedWhenLocked(*this);
}
