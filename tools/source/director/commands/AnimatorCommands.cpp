/*
 * Keeps a tally of the parameters that were set on animators lacking them, from the start of the
 * program, and prints it on "log animators". The runtime reports each miss to Note, which only
 * counts.
 */
#include <map>

#include "runtime/animation/Animator.h"
#include "runtime/animation/MissedParameters.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Places.h"

namespace AnimatorCommands {

// By the controller and the parameter: how often, and the animator that was last told.
std::map<std::pair<std::string, std::string>, std::pair<int, std::string>> missed;

// A new pair starts at 0 and is raised to 1; the path is overwritten each time, so the last
// animator remains.
void Note(const Animator& animator, std::string_view parameter) {
  auto& [count, who] =
      missed[{animator.controller ? animator.controller->Path() : "no controller", std::string(parameter)}];
  count++;
  who = Places::PathOf(animator.object);
}
// The comma lets a static's setup do the registering; it stands below the map, which must exist
// first.
const bool listens = (parameterMissed.Add(&Note), true);

void Show(Line&) {
  for (const auto& [names, last] : missed)
    std::printf("%5d  %s has no %s: %s\n", last.first, names.first.c_str(), names.second.c_str(), last.second.c_str());
}

const bool known = Commands::Add(
    "Objects and their fields",
    {{"log animators", "",
      "what was set so far on animators that don't have it: some figures can do less, but it may be misspelt", &Show}});

}  // namespace AnimatorCommands
