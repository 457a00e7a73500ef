/*
 * Shows an amount of gold and destroys its node half a second after the start.
 */
#include "client/legacy/GetGold.h"

void GetGold::Create(int gold) { txtGold->SetText(std::to_string(gold)); }

void GetGold::OnStart() { TimeLine::GetInstance()->AddTimeEvent(Bind(this, &GetGold::Go), 0.5f, {}, GetNode()); }

void GetGold::Go(Value) { GetNode()->Destroy(); }
