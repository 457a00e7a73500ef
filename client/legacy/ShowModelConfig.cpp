/*
 * Notes the light's world rotation at the start and then takes each later change of it off the
 * local rotation: a model turned by 30 makes the light turn back by 30.
 */
#include "client/legacy/ShowModelConfig.h"

void ShowModelConfig::OnStart() { qt = lightTs->WorldRotation(); }
void ShowModelConfig::OnFrame() { lightTs->Rotation(lightTs->Rotation() + qt - lightTs->WorldRotation()); }
