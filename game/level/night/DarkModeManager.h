#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Event.h"

// Least form: no night falls yet.
class DarkModeManager : public Singleton<DarkModeManager> {
  FIELDS(DarkModeManager, Singleton)

 public:
  static inline Event<bool> EnabledAndInitialized;

  bool isDarkModeEnable = false;
  Ref<Camera> currentCamera;

  // Without darkness, windows need no camera of their own.
  Ref<Camera> GetOrCreateUICamera() { return Camera::Main(); }
  void DestroyUICamera() {}
  bool IsEnabledAndInitialized() const { return false; }
  void SetDarkModeState() {}
};
