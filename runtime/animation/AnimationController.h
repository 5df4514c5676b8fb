#pragma once
#include "runtime/animation/AnimationClip.h"

// The states that an animated thing can be in, and what leads from one to another:
//   { "type": "AnimationController",
//     "parameters": [ { "name": "isShoot", "kind": "Trigger" }, { "name": "Speed", "kind": "Decimal", "value": 1 } ],
//     "layers": [ { "states": [ { "name": "Idle", "clip": "Animations/Archer/Idle" }, { "name": "Shoot", "clip":
//     "Animations/Archer/Shoot" } ],
//                   "transitions": [ { "from": "Idle", "to": "Shoot", "when": [["isShoot"]], "seconds": 0.1 },
//                                    { "from": "Shoot", "to": "Idle", "after": 1 } ] } ] }
class AnimationController : public Asset {
 public:
  INNER_ENUM(Kind, Truth, Whole, Decimal, Trigger)
  struct Parameter {
    std::string name;
    Kind kind = Kind::Truth;
    float value = 0;
    RECORD(name, kind, value)
  };

  INNER_ENUM(Test, True, False, Above, Below, Equal, Different)
  struct Condition {
    std::string parameter;
    Test is = Test::True;
    float value = 0;
    RECORD(parameter, is, value)
  };

  struct Transition {
    std::string from, to;  // from "" means from any other state
    std::vector<Condition> when;
    float after = -1;   // only at this share of the state's length; 1 is its end
    float seconds = 0;  // of blending over
    RECORD(from, to, when, after, seconds)
  };

  struct State {
    std::string name;
    Ref<AnimationClip> clip;
    float speed = 1;
    std::string speedBy;  // a parameter that the speed is multiplied with
    std::string timeBy;   // a parameter that says which share of the clip is shown
    std::string startBy;  // a parameter that says at which share of the clip it begins
    RECORD(name, clip, speed, speedBy, timeBy, startBy)
  };

  // It plays one state at a time, the first one first. Later layers cover earlier ones.
  struct Layer {
    std::string name;
    float weight = 1;
    std::vector<State> states;
    std::vector<Transition> transitions;
    RECORD(name, weight, states, transitions)
    int Find(int hash) const;  // -1 when it has no such state
  };

  std::vector<Parameter> parameters;
  std::vector<Layer> layers;
  FIELDS(AnimationController, Asset, parameters, layers)

  int FindParameter(std::string_view name) const;  // -1 when there is none
  void OnLoaded() override;

  // States may be remembered by a number in place of their name; "" is 0.
  static int Hash(std::string_view name);
};
