#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Camera;

// The map's camera. It moves only sideways: after a finger, with a lag and a glide, or as buttons send it.
class MainMapCameraController : public Component {
 public:
  static inline Ref<MainMapCameraController> instance;
  static inline bool FirstScrollActive = false;

  Ref<Transform> background, middleground1, middleground2, foreground1, foreground2;
  float fingerScale = 0.5f;
  FIELDS(MainMapCameraController, Component, background, middleground1, middleground2, foreground1, foreground2,
         fingerScale)

  // Either suspends dragging.
  bool IsPointerOverUI = false, IsScroll = false;

  bool IsDrag() const { return isDrag; }  // the present touch is no tap
  float BoundMinX() const { return boundMinX; }
  float BoundMaxX() const { return boundMaxX; }

  void CheckMapState(std::optional<float> overridePosition = {});
  void CalculateEpisodeBounds();  // and goes to the level that is to be played
  void CheckBounds();
  int GetLastOpenedLevelAtMap() const;  // its place among the strip's markers

  void MoveToPosition(float x, float y, float t);
  void MoveTo(float x);  // briskly, in real time
  void Translate(float speed, Vector2 direction);
  void SetCamStartPos();
  void ResetCameraStats();
  void ParallaxEffect(float delta);

  void SetTutorialFinger();
  void CLearTutorialFinger();

  void OnCreated() override;
  void OnFrame() override;
  void OnLateFrame() override;
  void OnDisabled() override;

 private:
  int LevelToShow() const;
  void PointAtMarker();
  void PointAtPresent();
  void AdvanceTimedMove();
  void DetectDrag();
  void Drag();
  void FollowPointer();
  void Glide();
  Vector2 PointerInWorld() const;
  float X() const;
  void SetX(float x);
  void MoveWithLayers(float x);
  float InBounds(float x) const { return std::max(boundMinX, std::min(x, boundMaxX)); }

  Ref<Camera> mainCamera;
  float boundMinX = 0, boundMaxX = 0;
  float aspect = 0;  // that the bounds are meant for; 0: there are none yet
  Tween autoMover, delayTween;
  float moveTimer = 0, moveDuration = -1;  // below 0: no timed move
  Vector3 posMoveFrom, posMoveTo;
  Vector2 startPosition, velocity;
  bool isInertial = false, isDrag = false;
  int watchedPress = 0;  // and where that finger came down
  Vector2 pressedAt;
  bool beganOnInterface = false;                   // whose buttons must not drag the map away
  bool isFollowing = false, wasFollowing = false;  // a finger that drags the map, in this frame and the one before
  float time = 0;                                  // of the glide
};
