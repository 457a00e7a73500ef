/*
 * Create accepts an id and leaves the panel as it is.
 */
#include "client/tasks/AchievementProgressPanel.h"

void AchievementProgressPanel::Create(int) {}
