#pragma once
#include "runtime/object/Component.h"

class Sprite;

// The carousel of promoted games. It rests on each, and runs back and forth between the first and the last.
class contentController : public Component {
 public:
  static constexpr int itemHeight = 160;
  static inline Ref<contentController> Instance;

  Ref<SceneObject> content, prefImage, PromoCanvas, ViewPort;
  FIELDS(contentController, Component, content, prefImage, PromoCanvas, ViewPort)

  int positionYContent = 0, nextNumber = itemHeight;  // where the list is, and where it will stop next
  float timer = 0;                                    // since it stopped
  bool down = true;                                   // towards the last

  int CountImage() const { return countImage; }
  void SetCountImage(int count);
  void LoadImageToPromo(Ref<Sprite> picture, const std::string& packageName, const std::string& nameGame,
                        const std::string& iosId);

  void FollowDrag();
  void SnapAfterDrag();
  void Rewind();

  void OnCreated() override;
  void OnFrame() override;

 private:
  void MoveTo(int offset);
  void RestAt(int offset);

  int countImage = 0;
};
