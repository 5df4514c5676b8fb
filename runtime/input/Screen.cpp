#include "runtime/input/Screen.h"

namespace {
double keptAspect = 0;  // 0 while none is kept
}  // namespace

void Screen::Fill(int windowWidth, int windowHeight) {
  // A view that is narrower than a tablet's has no room for two armies, and beyond the longest phone's the ground ends.
  double aspect = keptAspect > 0 ? keptAspect : std::clamp(1.0 * windowWidth / windowHeight, 4.0 / 3, 2.4);
  width = std::clamp(static_cast<int>(std::lround(windowHeight * aspect)), 1, windowWidth);
  height = std::clamp(static_cast<int>(std::lround(width / aspect)), 1, windowHeight);
  barAtSide = (windowWidth - width) / 2;
  barBelow = (windowHeight - height) / 2;
  safeArea = {0, 0, static_cast<float>(width), static_cast<float>(height)};
}

void Screen::KeepShape(bool keeps) {
  keptAspect = 0;
  if (HasBars()) Fill(width + 2 * barAtSide, height + 2 * barBelow);
  if (keeps) keptAspect = Aspect();
}
