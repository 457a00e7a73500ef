-- The link is lost while a party is planned: who was chosen stays, and who is chosen next joins him.
enter("veteran")
server("player.set_rebirths(0) player.set_stage(500)")
tap("btnZhuCheng")
tap("btnTanSuo")
tap("TanSuoBar[1]/heroIcons0")
tap("NormalSelectHero[1]")
tap("TanSuoBar[1]/heroIcons1")
drop_link()
confirm("@dijiupi0021")
gone("ReLinkPanel")
wait(2)
tap("NormalSelectHero[2]")
-- The greetings of a login come again.
for _, greeting in ipairs({PANEL_ID.OffLinePanel, PANEL_ID.XinYuanPanel}) do
    UIManager.instance:Destroy(greeting)
    wait(1)
end
picture("planned")
tap("TanSuoBar[1]/btnStart")
equal(#server("return state(1091).als[1].d"), 2)
