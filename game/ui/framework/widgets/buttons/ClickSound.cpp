#include "game/core/sound/SoundName.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/object/Component.h"

namespace UICanvas::Window {

// Gives a sound to whatever is clicked on its object.
class ClickSound : public Component, public IClickable {
 public:
  SoundName sound = "Click";
  FIELDS(ClickSound, Component, sound)

  void OnClick(const Finger&) override;
};

}  // namespace UICanvas::Window

void UICanvas::Window::ClickSound::OnClick(const Finger&) { SoundsManager::PlaySound(std::string(sound)); }
