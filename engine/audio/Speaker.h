#pragma once

/// The phone's sound device.
namespace Speaker {

/// Opens it when the first sound needs it. Without a device, and in silent runs, everything goes on as if there were
/// one: sounds take their time by the game's clock and end.
bool Open();

/// A source of the device was made or deleted. Without any, nothing is mixed.
void AddVoice();
void RemoveVoice();

/// Joins the frame loop; called once at the start of the program.
void Start();

}
