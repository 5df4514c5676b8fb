#pragma once
#include "game/tutorials/steps/ItemHighlight.h"

// The ready-made steps. Each ends at once when none of its targets is there.
namespace GameTutorial::Tree {

// A finger points at the first of some buttons until one of them is clicked.
class HighlightItemWithButton : public CommonBase {
 public:
  struct Parameters {
    ItemHighlight::HighlightParameters HighlightParameters{};
    std::vector<int> Indexes{};
    bool UseDarkPanel = true;
    Vector3 FingerOffset{};
    float FingerScale = 0.3f;
    bool LinkFingerToCamera = false;
    bool WaitForPointerDown = false;
  };
  static Routine Highlight(Parameters parameters, TargetIds targetIds);
};

// The same until a toggle changes.
class HighlightItemWithToggle : public CommonBase {
 public:
  struct Parameters {
    ItemHighlight::HighlightParameters HighlightParameters{};
    std::vector<int> Indexes{};
    bool UseDarkPanel = true;
    Vector3 FingerOffset{};
    float FingerScale = 0.3f;
    bool LinkFingerToCamera = false;
    bool LinkFingerToTarget = false;
  };
  static Routine Highlight(Parameters parameters, TargetIds targetIds);
};

// A finger points at something in the world until the tutorials are told of an event.
class SceneObjectHighlight : public CommonBase {
 public:
  struct Parameters {
    float FingerScale = 0.3f;
    Vector3 FingerOffset{};
    std::string EventName{};
    bool LinkToObject = false;
  };
  static Routine Highlight(Parameters parameters, TargetIds targetIds);
};

// The targets stand out, with a text, until a tap anywhere.
class HighlightItemWithDescription : public CommonBase {
 public:
  struct Parameters {
    ItemHighlight::HighlightParameters HighlightParameters{};
    Hint::HintShowParameters HintShowParameters{};
    bool LinkHintToTarget = false;
    std::vector<int> Indexes{};
  };
  static Routine Highlight(Parameters parameters, TargetIds targetIds);
};

}  // namespace GameTutorial::Tree
