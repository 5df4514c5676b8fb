#pragma once
#include "runtime/content/Asset.h"
#include "runtime/time/Curve.h"

// A motion of an object and of what is below it, and the calls that it makes on its way:
//   { "type": "AnimationClip", "length": 0.6, "loops": true,
//     "tracks": [ { "object": "Arm/Hand", "angle": [[0, 0], [0.3, 45], [0.6, 0]] },
//                 { "field": "SpriteRenderer.color.a", "values": [[0, 1], [0.6, 0]] } ],
//     "events": [ { "time": 0.3, "call": "Shoot", "value": 2 } ] }
class AnimationClip : public Asset {
 public:
  struct Track {
    std::string object;                 // path below the animator's own object; empty for that one
    Curve x, y, angle, scaleX, scaleY;  // as its parent sees it
    Curve active;                       // above 0.5: shown
    std::string field;                  // a component's class and field there, which takes the values
    Curve values;
    RECORD(object, x, y, angle, scaleX, scaleY, active, field, values)
  };
  // Calls an operation on the components of the animator's own object, or of one below it, active or not.
  struct Event {
    float time = 0;
    std::string call;
    float value = 0;
    std::string text;
    std::string object{};
    RECORD(time, call, value, text, object)
  };

  float length = 0;  // in seconds; 0: as long as its curves
  bool loops = false;
  Curve walkX, walkY;  // how far it has carried the object, for animators that walk
  std::vector<Track> tracks;
  std::vector<Event> events;  // code may add some
  FIELDS(AnimationClip, Asset, length, loops, walkX, walkY, tracks, events)

  void OnLoaded() override;
};
