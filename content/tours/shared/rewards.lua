-- Waits for the popup that lists what the player got, and closes it.
function take_rewards()
    await("GetRewardPanel")
    wait(1)
    back()
    gone("GetRewardPanel")
end
