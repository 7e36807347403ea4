import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// The folders of the library in a line, with a menu of them all where they don't fit.
RowLayout {
    id: bar

    // Each {id, icon, path}.
    required property var folders
    // The id of the chosen one, or empty for all.
    property string current
    readonly property var entries: [{id: "", icon: "apps", path: Texts.translate("communityTabAll")}].concat(folders)
    readonly property int currentIndex: entries.findIndex(entry => entry.id === current)

    signal chosen(string id)

    spacing: 8

    ListView {
        id: list
        Layout.fillWidth: true
        implicitHeight: 36
        orientation: ListView.Horizontal
        spacing: 8
        clip: true
        cacheBuffer: 0 // as in SwatchGrid
        boundsBehavior: Flickable.StopAtBounds
        model: bar.entries
        currentIndex: bar.currentIndex
        highlightMoveDuration: Motion.calm

        delegate: ChoiceChip {
            required property var modelData

            text: modelData.path
            selected: modelData.id === bar.current
            onClicked: bar.chosen(modelData.id)
        }
    }
    IconButton {
        visible: list.contentWidth > list.width
        icon.name: "expand_more"
        text: Texts.translate("projectDrawerFolders")
        Accessible.role: Accessible.ButtonMenu
        onClicked: Layers.open("Tessellane.Components/PopupMenu", {
            parent: this,
            y: height,
            entries: bar.entries.map(entry => ({value: entry, icon: entry.icon, label: entry.path,
                                                checked: entry.id === bar.current}))
        }, entry => { if (entry) bar.chosen(entry.id) })
    }
}
