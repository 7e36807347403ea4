import QtQuick
import QtQuick.Layouts
import Tessellane.Coloring
import Tessellane.Community
import Tessellane.Components

// What there was to colour, and how long it took.
Card {
    id: card

    // A ColoringRecord.
    required property var record
    readonly property var figures: [
        {icon: "timer", color: ColoringLooks.play, label: "coloringCompletionDuration",
         value: record.durationSeconds > 0 ? PlainTimes.duration(record.durationSeconds) : ""},
        {icon: "grid_view", color: "#10B981", label: "coloringCompletionCanvas", value: ArtworkLooks.sizeText(record)},
        {icon: "palette", color: "#F59E0B", label: "coloringCompletionColors", value: record.colorCount || ""},
        {icon: "star_border", color: ColoringLooks.difficultyColor(record.difficulty),
         label: "coloringCompletionDifficulty", value: ColoringLooks.difficultyText(record.difficulty)}
    ].filter(figure => figure.value !== "")

    implicitHeight: row.implicitHeight + 28
    visible: figures.length > 0

    RowLayout {
        id: row
        anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: 8 }
        spacing: 0

        Repeater {
            model: card.figures

            RowLayout {
                id: figure

                required property int index
                required property var modelData

                Layout.fillWidth: true
                Layout.preferredWidth: 1 // the same for all
                spacing: 0

                Rectangle {
                    implicitWidth: 1
                    implicitHeight: 32
                    visible: figure.index > 0
                    color: AppColors.border
                }
                ColumnLayout {
                    spacing: 2

                    Icon {
                        Layout.alignment: Qt.AlignHCenter
                        name: figure.modelData.icon
                        size: 20
                        color: figure.modelData.color
                    }
                    Label {
                        Layout.fillWidth: true
                        Layout.preferredHeight: 20 // in every script
                        text: figure.modelData.value
                        font.weight: 800
                        horizontalAlignment: Text.AlignHCenter
                        shrinks: true
                    }
                    Label {
                        Layout.fillWidth: true
                        text: Texts.translate(figure.modelData.label)
                        size: 11
                        color: AppColors.textSecondary
                        horizontalAlignment: Text.AlignHCenter
                        elide: Text.ElideRight
                        shrinks: true
                    }
                }
            }
        }
    }
}
