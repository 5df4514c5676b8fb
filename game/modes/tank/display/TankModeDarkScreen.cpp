/*
 * Runs the cover of a tank level from its start to the tank's arrival. Two events, the start of
 * the window queue and the finished landscape, must both have come before the still picture is
 * taken, one frame later. The first spawn of the player then starts the fade, which rules out a
 * later picture through isFadingOut.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/modes/tank/backdrop/ParallaxBackground.h"
#include "game/ui/level/views/GameStartDarkScreen.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/RawImage.h"

class Hashtable;
namespace QuickTerrain2D {
class QuickTerrain;
}

// The cover of a tank level: black at first, a still picture behind the windows that come before the fight, and gone
// soon after the tank is there.
class TankModeDarkScreen : public GameStartDarkScreen {
 public:
  Ref<RawImage> gameBackground;  // none: it stays black
  FIELDS(TankModeDarkScreen, GameStartDarkScreen, gameBackground)

  void Initialize() override;
  void Activate();
  void FadeOut() override;

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  void OnQueueStarted() { Note(windowsQueueStarted); }
  void OnLandscapeGenerated(Ref<QuickTerrain2D::QuickTerrain>) { Note(landscapeGenerated); }
  void Note(bool& condition);
  Routine ActivateInNextFrame();
  void OnPlayerSpawned(const Hashtable& args);

  bool windowsQueueStarted = false, landscapeGenerated = false;
  // Not set back once the fade has begun, so this cover shows its still for one start only.
  bool isFadingOut = false;
};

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
  // Hidden until ShowStill has something to put in it; until then the cover is plain black.
  if (gameBackground) gameBackground->SetEnabled(false);
}

// The two events may come in either order: whichever is second finds both flags set and starts the
// routine.
void TankModeDarkScreen::Note(bool& condition) {
  condition = true;
  if (windowsQueueStarted && landscapeGenerated && !isFadingOut) StartRoutine(ActivateInNextFrame());
}

Routine TankModeDarkScreen::ActivateInNextFrame() {
  co_await NextFrame();
  Activate();
}

void TankModeDarkScreen::Activate() {
  // Asked again here, because the player may have spawned in the frame between Note and this call.
  if (isFadingOut) return;
  object.SetActive(true);
  if (!gameBackground) return;
  // The camera may have come to the tank's start in this very frame.
  for (const Ref<ParallaxBackground>& layer : ParallaxBackground::Instances()) layer->FollowCamera();
  ShowStill(*gameBackground, LayerMask{Layers::Mask({"Default", "Ground", "EnemyWeaponLayer"})});
}

void TankModeDarkScreen::OnPlayerSpawned(const Hashtable& args) {
  // A respawn leaves the cover alone, since its fade belongs to the first spawn.
  if (!args.Get<bool>("isRespawn")) FadeOut();
}

void TankModeDarkScreen::FadeOut() {
  isFadingOut = true;
  GameStartDarkScreen::FadeOut();
  if (!gameBackground) return;
  // The picture goes in half the time of duration, after the same delay setting. The callback
  // captures the picture itself and not this component, then switches it off and lets go of its
  // texture.
  FadeTo(gameBackground, 0, duration / 2).Delay(fadeOutDelay).Ease(ease).OnEnd([picture = gameBackground] {
    picture->object.SetActive(false);
    picture->texture.reset();
  });
}
