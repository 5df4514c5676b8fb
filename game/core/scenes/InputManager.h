#pragma once
#include "game/core/util/Singleton.h"

class Graphic;

// Says whether the player's touches count: in a fight, on the map, on the puzzle. No change of scene resets any of it:
// whoever blocks, unblocks.
class InputManager : public Singleton<InputManager> {
  bool isInputActive = true;
  FIELDS(InputManager, Singleton, isInputActive)

 public:
  Event<bool> InputActivationChanged;

  bool isMapBlockInput = false;
  bool isMultiplayerBlockInput = false;
  bool isPuzzleBlockInput = false;
  bool isSwipe = false;  // on the puzzle

  bool IsInputActive() const { return isInputActive; }
  void SetIsInputActive(bool value);

  // The markers of closed levels stay closed.
  bool IsMapMarkerUnblocked() const { return false; }
  bool IsBonusMapMarkerUnblocked() const { return false; }

  // All elements of the interface under the pointer, the topmost first.
  static std::vector<Ref<Graphic>> GetEventSystemRaycastResults();
  static bool IsPointerOverUIElement();
  static bool IsPointerOverUIElement(const std::vector<Ref<Graphic>>& results);
};
