import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Does what the keys stand for that work on every page.
Item {
    id: shortcuts

    readonly property var actions: ({
        toggleBossMode: () => BossKey.toggle(),
        createCanvas: () => { if (!Router.location.startsWith("/create-canvas")) Router.push("createCanvas") },
        openProjectFile: () => start.openProjectFile()
    })

    QuickStart { id: start }
    ActionKeys {
        window: shortcuts.Window.window
        list: Shortcuts.everywhere
        actions: Object.keys(shortcuts.actions)
        onPressed: action => shortcuts.actions[action]()
    }
}
