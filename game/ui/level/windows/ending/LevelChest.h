#pragma once
#include <functional>

struct LootBoxContainer;

// The chest that the first win of some days brings.
namespace UICanvas::Window::LevelChest {

bool CanBeOpened(const LootBoxContainer& chest);  // it is whole, and free or an advert is ready to pay for it
void Open(const LootBoxContainer& chest, std::function<void()> onClosed);

}  // namespace UICanvas::Window::LevelChest
