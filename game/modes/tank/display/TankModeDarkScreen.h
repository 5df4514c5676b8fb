#pragma once
#include "game/ui/level/views/GameStartDarkScreen.h"

class Hashtable;
class RawImage;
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
  bool isFadingOut = false;
};
