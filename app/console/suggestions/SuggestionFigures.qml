import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// How much there is to do, and what this month has brought.
RowLayout {
    id: figures

    readonly property var summary: Suggestions.summary.value

    spacing: 8

    Repeater {
        // The name of each, its text, and the status that it has the colour of.
        model: [["pending", "suggestionStatusPending", "pending"],
                ["reviewing", "suggestionStatusReviewing", "reviewing"],
                ["monthNew", "suggestionAdminMonthNew", "open"],
                ["monthAdopted", "suggestionAdminMonthAdopted", "adopted"]]

        Rectangle {
            id: figure

            required property var modelData
            readonly property color tone: SuggestionLooks.statusTone(modelData[2])

            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 1 // all the same
            implicitHeight: column.height + 20
            radius: 12
            color: AppColors.tint(tone)

            Column {
                id: column
                x: 4
                y: 10
                width: parent.width - 8
                spacing: 2

                Label {
                    width: parent.width
                    text: figures.summary?.[figure.modelData[0]] ?? 0
                    size: 18
                    font.weight: 800
                    color: figure.tone
                    horizontalAlignment: Text.AlignHCenter
                }
                Label {
                    width: parent.width
                    text: Texts.translate(figure.modelData[1])
                    size: 11.5
                    color: figure.tone
                    horizontalAlignment: Text.AlignHCenter
                    wrapMode: Text.Wrap
                }
            }
        }
    }
}
