#pragma once
#include "game/ui/level/views/GameStartDarkScreen.h"

class RawImage;

// The cover of a castle level: a still picture of its empty landscape in place of black.
class LevelModeDarkScreen : public GameStartDarkScreen {
 public:
  static inline Ref<LevelModeDarkScreen> Current;

  Ref<RawImage> gameBackground;  // none: it stays black
  FIELDS(LevelModeDarkScreen, GameStartDarkScreen, gameBackground)

  void Initialize() override;
  void Activate();
  void FadeOut() override;

  void OnCreated() override;
  void OnDestroyed() override;
};
