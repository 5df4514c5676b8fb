#include "game/modes/tank/display/TankModeDarkScreen.h"

#include "game/core/events/EventManager.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RawImage.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Texture.h"
#include "runtime/input/Screen.h"

void TankModeDarkScreen::OnCreated() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::UIMainLevelWindowQueueStarts.Add(this, &Self::OnQueueStarted);
  EventManager::TankModeLangscapeGenerated.Add(this, &Self::OnLandscapeGenerated);
  Initialize();
}

void TankModeDarkScreen::OnDestroyed() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  EventManager::UIMainLevelWindowQueueStarts.Remove(this, &Self::OnQueueStarted);
  EventManager::TankModeLangscapeGenerated.Remove(this, &Self::OnLandscapeGenerated);
  Dispose();
}

void TankModeDarkScreen::Initialize() {
  GameStartDarkScreen::Initialize();
  if (gameBackground) gameBackground->SetEnabled(false);
}

void TankModeDarkScreen::Note(bool& condition) {
  condition = true;
  if (windowsQueueStarted && landscapeGenerated && !isFadingOut) StartRoutine(ActivateInNextFrame());
}

Routine TankModeDarkScreen::ActivateInNextFrame() {
  co_await NextFrame();
  Activate();
}

void TankModeDarkScreen::Activate() {
  if (isFadingOut) return;
  object.SetActive(true);
  if (!gameBackground) return;
  background->SetEnabled(false);
  gameBackground->SetEnabled(true);
  gameBackground->texture = std::make_shared<Texture>(Screen::width, Screen::height);

  Camera& camera = *Camera::Main();
  LayerMask usual = std::exchange(camera.layers, LayerMask{Layers::Mask({"Default", "Ground", "EnemyWeaponLayer"})});
  camera.DrawInto(*gameBackground->texture);
  camera.layers = usual;
}

void TankModeDarkScreen::OnPlayerSpawned(const Hashtable& args) {
  if (!args.Get<bool>("isRespawn")) FadeOut();
}

void TankModeDarkScreen::FadeOut() {
  isFadingOut = true;
  GameStartDarkScreen::FadeOut();
  if (!gameBackground) return;
  FadeTo(gameBackground, 0, duration / 2).Delay(fadeOutDelay).Ease(ease).OnEnd([picture = gameBackground] {
    picture->object.SetActive(false);
    picture->texture.reset();
  });
}
