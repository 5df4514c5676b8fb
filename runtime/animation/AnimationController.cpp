/*
 * Finds states by hash and parameters by name, and checks on loading that the names which states
 * and transitions refer to exist. AnimatorLayer relies on that check: it uses what Find and
 * FindParameter return without testing for -1.
 */
#include "runtime/animation/AnimationController.h"

#include "runtime/content/Content.h"

int AnimationController::Hash(std::string_view name) {
  // FNV-1a over the bytes of the name. An empty name would else give the starting value; 0 lets
  // Animator::Play tell the present state from an unknown name.
  uint32_t hash = name.empty() ? 0 : 2166136261u;
  for (char letter : name) hash = (hash ^ static_cast<uint8_t>(letter)) * 16777619u;
  return static_cast<int>(hash);
}

int AnimationController::Layer::Find(int hash) const {
  for (size_t i = 0; i < states.size(); i++)
    if (Hash(states[i].name) == hash) return static_cast<int>(i);
  return -1;
}

int AnimationController::FindParameter(std::string_view name) const {
  for (size_t i = 0; i < parameters.size(); i++)
    if (parameters[i].name == name) return static_cast<int>(i);
  return -1;
}

void AnimationController::OnLoaded() {
  // Throws at the first unknown name and offers the closest one.
  auto check = [&](const std::string& name, const auto& all, const char* what) {
    std::vector<std::string> names;
    for (const auto& each : all) names.push_back(each.name);
    if (std::find(names.begin(), names.end(), name) == names.end())
      throw ContentError(Path() + ": no " + what + " '" + name + "'; did you mean '" + Nearest(name, names) + "'?");
  };
  for (const Layer& layer : layers) {
    for (const State& state : layer.states)
      for (const std::string& by : {state.speedBy, state.timeBy, state.startBy})
        if (!by.empty()) check(by, parameters, "parameter");
    for (const Transition& transition : layer.transitions) {
      if (!transition.from.empty()) check(transition.from, layer.states, "state");
      check(transition.to, layer.states, "state");
      for (const Condition& condition : transition.when) check(condition.parameter, parameters, "parameter");
    }
  }
}
