import QtQuick
import QtQuick.Layouts
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Adds guidelines, paints them and takes them away.
LayerDialog {
    id: dialog

    required property GuidelineLayer guides
    // Where new lines go.
    required property point middle
    // The id of the line whose colours are open.
    property int openLine: 0
    // By their direction, so that they are told apart at a glance.
    readonly property color verticalTone: "#1E66D0"
    readonly property color horizontalTone: "#1E863B"
    readonly property var colors: ["#00BFFF", "#FF4444", "#44FF44", "#FFAA00", "#FF00FF", "#FFFFFF", "#888888"]

    preferredWidth: 470
    contentSpacing: 8
    title: Texts.translate("editorManageGuidelines") + (rows.count > 0 ? ` (${rows.count})` : "")
    defaultAction: closeButton
    actions: [
        TextButton {
            visible: rows.count > 0
            icon.name: "delete_sweep"
            text: Texts.translate("editorClearAll")
            onClicked: dialog.guides.lines.clear()
        },
        FilledButton {
            id: closeButton
            text: Texts.translate("commonClose")
            onClicked: dialog.close()
        }
    ]

    OptionRow {
        isSwitch: true
        icon.name: isOn ? "visibility" : "visibility_off"
        text: Texts.translate("editorShowGuidelines")
        isOn: CanvasDisplay.settings.showGuidelines
        onClicked: CanvasDisplay.toggle("showGuidelines")
    }
    Grid {
        id: buttons

        readonly property real buttonWidth: columns === 2 ? (width - spacing) / 2 : width

        width: parent.width
        columns: width >= 390 ? 2 : 1
        spacing: 8

        Repeater {
            model: [{isVertical: true, icon: "swap_horiz", label: "editorAddVerticalGuideline"},
                    {isVertical: false, icon: "swap_vert", label: "editorAddHorizontalGuideline"}]

            FilledButton {
                required property var modelData

                width: buttons.buttonWidth
                color: modelData.isVertical ? dialog.verticalTone : dialog.horizontalTone
                inkColor: "white"
                icon.name: modelData.icon
                text: Texts.translate(modelData.label)
                onClicked: dialog.guides.add(modelData.isVertical, modelData.isVertical ? dialog.middle.x : dialog.middle.y)
            }
        }
    }
    EmptyStateView {
        width: parent.width
        visible: rows.count === 0
        topPadding: 12
        icon: "grid_on"
        title: Texts.translate("editorNoGuidelines")
    }
    Repeater {
        id: rows
        model: dialog.guides.lines

        Column {
            id: row

            required property var modelData
            readonly property bool isOpen: dialog.openLine === modelData.id

            width: parent.width

            RowLayout {
                width: parent.width
                spacing: 8

                ColorSwatchButton {
                    color: row.modelData.color
                    frameColor: row.isOpen ? AppColors.accent : AppColors.border
                    text: Texts.translate("editorSelectColor")
                    Accessible.checkable: true
                    Accessible.checked: row.isOpen
                    onClicked: dialog.openLine = row.isOpen ? 0 : row.modelData.id
                }
                Surface {
                    implicitWidth: name.implicitWidth + 16
                    implicitHeight: 24
                    radius: 6
                    color: row.modelData.isVertical ? dialog.verticalTone : dialog.horizontalTone

                    Label {
                        id: name
                        anchors.centerIn: parent
                        text: Texts.translate(row.modelData.isVertical ? "editorGuidelineColumn" : "editorGuidelineRow",
                                              {position: row.modelData.position})
                        size: 12
                        font.weight: 600
                        color: "white"
                    }
                }
                Item { Layout.fillWidth: true }
                IconButton {
                    icon.name: "delete"
                    iconSize: 20
                    text: Texts.translate("editorDelete")
                    onClicked: dialog.guides.lines.remove(row.modelData.id)
                }
            }
            Flow {
                width: parent.width
                visible: row.isOpen
                bottomPadding: 8
                spacing: 8

                Repeater {
                    model: row.isOpen ? dialog.colors : []

                    ColorSwatchButton {
                        required property string modelData
                        readonly property bool isChosen: modelData === row.modelData.color

                        color: modelData
                        text: modelData
                        frameColor: isChosen ? AppColors.accent : AppColors.border
                        frameWidth: isChosen ? 2.5 : 1.5
                        Accessible.checkable: true
                        Accessible.checked: isChosen
                        onClicked: dialog.guides.lines.paint(row.modelData.id, modelData)
                    }
                }
            }
        }
    }
}
