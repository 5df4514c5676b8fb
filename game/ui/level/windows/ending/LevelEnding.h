#pragma once
#include "game/monetisation/GamePurchaseManager.h"

class UIOverlayShopButton;

namespace UIWindowManager {
class WindowRaycastBlocker;
namespace Windows {
class AWindowBase;
}
}  // namespace UIWindowManager

// What the windows of a won and of a lost level do alike.
namespace UICanvas::Window::LevelEnding {

constexpr float badgeTime = 0.5f;  // in which the badge of doubled gold strikes, the gold is counted, the badge goes
constexpr Vector3 badgeScaleBeforeStrike{5, 5, 1};

// The tank's noise dies away under the window, and is back when that has closed.
void MuteTankUnder(UIWindowManager::Windows::AWindowBase& window);
UIWindowManager::WindowRaycastBlocker& BlockerOf(UIWindowManager::Windows::AWindowBase& window,
                                                 Ref<UIOverlayShopButton> overlay);
void StrikeBadge(Ref<SceneObject> badge);
Ref<SceneObject> PointFingerAt(Ref<Transform> button);
void HideTutorialFingers();

void PayGold(int amount);
void ReportGoldEarned(int amount);
void CountDoublingAdvert();
// The open window pays as it likes; a reward that comes when the player has already left pays this much.
void WatchToDouble(Ref<Object> window, const std::function<void()>& inWindow, int gold);
// Those who have doubled gold anyway are not asked to watch for it, unless they could before they bought it.
bool MayDoubleByAdvert();
// An error of the step is reported behind the prefix, and the window goes on.
void Reporting(const std::string& prefix, const std::function<void()>& step);

}  // namespace UICanvas::Window::LevelEnding
