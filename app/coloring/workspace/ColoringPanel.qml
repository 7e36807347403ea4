import QtQuick
import QtQuick.Layouts
import Tessellane.Coloring
import Tessellane.Components

// How far the picture is, the colour in hand, and all others ten by ten.
Rectangle {
    id: panel

    required property ColoringGame game
    readonly property var colors: game.colors // read once: each reading makes the whole list
    readonly property int perPage: 10
    readonly property int pageCount: Math.ceil(colors.length / perPage)
    property int page: 0

    function follow() { page = Math.floor(game.selectedPlace / perPage) }

    implicitHeight: column.implicitHeight + 16
    color: AppColors.cardBackground
    Component.onCompleted: follow()

    Connections {
        target: panel.game
        function onSelectedChanged() { panel.follow() }
    }
    Rectangle { width: parent.width; height: 1; color: AppColors.border }
    ColumnLayout {
        id: column
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 8 }
        width: Math.min(parent.width - 24, 720)
        spacing: 6

        RowLayout {
            Layout.fillWidth: true
            spacing: 10

            Rectangle {
                id: inHand
                implicitWidth: 44
                implicitHeight: 34
                radius: 8
                color: panel.colors[panel.game.selectedPlace] ?? "transparent"
                border { width: 1; color: AppColors.border }
                Accessible.role: Accessible.StaticText
                Accessible.name: Texts.translate("coloringColorInHand", {number: number.text})

                Label {
                    id: number
                    anchors.centerIn: parent
                    text: panel.game.selectedPlace + 1
                    size: 17
                    font.weight: 800
                    color: Ink.on(inHand.color)
                    Accessible.ignored: true
                }
            }
            Rectangle {
                Layout.fillWidth: true
                implicitHeight: 8
                radius: 4
                color: AppColors.panelBackground

                Rectangle {
                    width: panel.game.progress > 0 ? Math.max(height, panel.game.progress * parent.width) : 0
                    height: parent.height
                    radius: 4
                    color: panel.game.progress < 1 ? "#7C5CFF" : "#10B981"
                }
            }
            Label {
                Layout.minimumWidth: 40
                text: `${Math.floor(panel.game.progress * 100)}%`
                size: 14
                font.weight: 700
                horizontalAlignment: Text.AlignRight
            }
        }
        SwatchGrid {
            id: strip
            Layout.fillWidth: true
            // The last page may have fewer rows, but the buttons below it stay where they are.
            implicitHeight: panel.pageCount > 1 ? cellHeight * 2 : contentHeight
            interactive: false
            cellWidth: width / 5
            cellHeight: 50
            model: Math.min(panel.perPage, panel.colors.length - panel.page * panel.perPage)

            delegate: ColoringSwatch {
                width: strip.cellWidth
                height: strip.cellHeight
                game: panel.game
                place: panel.page * panel.perPage + index
                hue: panel.colors[place] ?? "transparent"
            }
        }
        RowLayout {
            Layout.alignment: Qt.AlignHCenter
            visible: panel.pageCount > 1
            spacing: 4

            IconButton {
                implicitHeight: 36
                enabled: panel.page > 0
                focusPolicy: Qt.TabFocus
                icon.name: "chevron_left"
                text: Texts.translate("coloringPreviousColors")
                onClicked: --panel.page
            }
            TextButton {
                implicitHeight: 36
                focusPolicy: Qt.TabFocus
                text: `${panel.page + 1}/${panel.pageCount}`
                Accessible.name: Texts.translate("beadViewerAllColors")
                onClicked: Layers.open("Tessellane.Coloring/ColoringColorSheet", {game: panel.game})
            }
            IconButton {
                implicitHeight: 36
                enabled: panel.page < panel.pageCount - 1
                focusPolicy: Qt.TabFocus
                icon.name: "chevron_right"
                text: Texts.translate("coloringNextColors")
                onClicked: ++panel.page
            }
        }
    }
}
