#pragma once
#include "runtime/canvas/RectTransform.h"

// Puts an element back as it last stood well, should its place or size ever be no number.
class RectTransformNaNFixer : public Component {
 public:
  FIELDS(RectTransformNaNFixer, Component)

  bool IsAnyContentParamIsNaNOrInfinity() const {
    auto [anchorMin, anchorMax, place, size] = Current();
    Vector2 sum = anchorMin + anchorMax + place + size;
    return !std::isfinite(sum.x + sum.y);
  }

  void CacheCurrentParams() { cachedContentParams = Current(); }

  void RestoreParamsFromCache() {
    RectTransform& content = RectTransform::Of(transform);
    content.SetAnchors(cachedContentParams.anchorMin, cachedContentParams.anchorMax);
    content.SetPlace(cachedContentParams.anchoredPosition);
    content.SetSizeBeyondAnchors(cachedContentParams.sizeDelta);
  }

  void OnFrame() override { IsAnyContentParamIsNaNOrInfinity() ? RestoreParamsFromCache() : CacheCurrentParams(); }

 private:
  // Its position and offsets follow from these.
  struct ScrollRectParams {
    Vector2 anchorMin, anchorMax, anchoredPosition, sizeDelta;
  };

  ScrollRectParams Current() const {
    const RectTransform& content = RectTransform::Of(transform);
    return {content.AnchorMin(), content.AnchorMax(), content.Place(), content.SizeBeyondAnchors()};
  }

  ScrollRectParams cachedContentParams;
};
