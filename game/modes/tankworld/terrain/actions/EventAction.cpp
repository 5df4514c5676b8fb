/*
 * Translates between the kinds of action and their readable names, and reports missing settings.
 * Blanks and underscores are swapped in both directions, so that a name from all_actions can be
 * given back to CreateAction.
 */
#include "game/modes/tankworld/terrain/actions/EventAction.h"

#include "game/core/util/Logger.h"

namespace QuickTerrain2D {

std::shared_ptr<EventAction> EventAction::CreateAction(std::string action_name) {
  // The argument is a copy, so the caller's text keeps its blanks.
  std::ranges::replace(action_name, ' ', '_');
  std::optional<Type> kind = FromText<Type>(action_name);
  return kind ? CreateAction(*kind) : nullptr;
}

std::vector<std::string> EventAction::all_actions() {
  std::vector<std::string> names;
  for (Type kind : ValuesOf<Type>()) std::ranges::replace(names.emplace_back(ToText(kind)), '_', ' ');
  return names;
}

bool EventAction::Has(bool setting, const std::string& complaint) const {
  if (!setting) Dev::Logger::LogError(complaint + " in '" + name + "' action");
  return setting;
}

}  // namespace QuickTerrain2D
