/*
 * Resolves a catalogue entry into its template and its localized texts. The description has
 * numbered places such as {0} and {1}, which are filled with the figures that the template's own
 * settings report. Without a template or settings there are no figures to fill in.
 */
#include "game/abilities/boosters/catalogue/BoosterData.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/scenes/LevelType.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/Logger.h"
#include "runtime/content/Content.h"

namespace Logic::Boosters {

bool BoosterData::IsAvailableOn(LevelType type) { return type == LevelType::Bonus || AllowAnyLevelType; }

Ref<Implementations::ABooster> BoosterData::Template() const {
  Ref<SceneObject> root = templatePath.empty() ? nullptr : Content::LoadTemplate(templatePath);
  return root ? root->Get<Implementations::ABooster>() : nullptr;
}

std::string BoosterData::LocalizedName() const { return LocalizationManager::GetTextByKey(nameKey); }

std::string BoosterData::LocalizedDescription() const {
  Ref<Implementations::ABooster> booster = Template();
  std::unique_ptr<Implementations::IBoosterSettings> settings = booster ? booster->Settings() : nullptr;
  std::vector<std::string> figures = settings ? settings->SettingsDisplayNames() : std::vector<std::string>();

  const std::string text = LocalizationManager::GetTextByKey(descriptionKey);
  std::string filled = text;
  for (size_t i = 0; i < figures.size(); i++) {
    std::string place = "{" + std::to_string(i) + "}";
    // Goes on behind the inserted figure, so a figure that contained its own place could not be
    // replaced without end. With the figures "A" and "B", "{0} or {1}" becomes "A or B".
    for (size_t at = 0; (at = filled.find(place, at)) != std::string::npos; at += figures[i].size())
      filled.replace(at, place.size(), figures[i]);
  }
  // A brace left over, as from {2} with only two figures, brings back the raw text instead of a
  // half-filled one.
  if (filled.find_first_of("{}") == std::string::npos) return filled;
  Dev::Logger::LogError("The description of " + ToText(id) + " has a place that no figure fills: " + text);
  return text;
}

}  // namespace Logic::Boosters
