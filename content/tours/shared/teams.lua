-- What the tours of the teams share.

function open_map(situation)
    enter(situation)
    tap("btnZhuCheng")
    tap("btnZuDui")
    await("ZuDuiZhanPanel")
    wait(1)
end

-- Chooses from a team mate's menu and confirms.
function member_action(name, button)
    tap("ZuDuiTeamBar{" .. name .. "}")
    tap("ZuDuiSubListPanel/" .. button)
    confirm(name)
end
