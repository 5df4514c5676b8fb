#pragma once
#include <functional>

struct LootBoxContainer;

// The chest that the first win of some days brings. From the win on it is owed until it has been opened, or refused.
namespace UICanvas::Window::LevelChest {

void Owe(int day);  // if it has one; days count from 0
void Forget(int day);
void OfferOwed();                                 // in the main menu
bool CanBeOpened(const LootBoxContainer& chest);  // it is whole, and free or an advert is ready to pay for it
void Open(int day, const LootBoxContainer& chest, std::function<void()> onClosed);

}  // namespace UICanvas::Window::LevelChest
