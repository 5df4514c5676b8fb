#include "game/ui/framework/widgets/buttons/ClickSound.h"

#include "game/core/sound/SoundsManager.h"

void UICanvas::Window::ClickSound::OnClick(const Finger&) { SoundsManager::PlaySound(std::string(sound)); }
