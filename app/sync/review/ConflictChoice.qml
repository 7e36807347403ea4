import QtQuick.Layouts
import Tessellane.Components

// The ways out of a conflict. The main one loses nothing. Answers "both", "local" or "cloud".
GridLayout {
    id: choice

    // The cloud has no version any more.
    property bool isGone: false
    readonly property alias safeButton: safeButton

    signal chosen(answer: string)

    columns: width > 520 ? 3 : width > 320 ? 2 : 1
    columnSpacing: 10
    rowSpacing: 8

    OutlinedButton {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        visible: !choice.isGone
        icon.name: "devices"
        text: Texts.translate("syncConflictKeepLocal")
        onClicked: choice.chosen("local")
    }
    OutlinedButton {
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        icon.name: choice.isGone ? "delete" : "cloud_done"
        color: choice.isGone ? AppColors.danger : AppColors.accent
        text: Texts.translate(choice.isGone ? "syncConflictDeleteLocal" : "syncConflictKeepCloud")
        onClicked: choice.chosen("cloud")
    }
    FilledButton {
        id: safeButton
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        Layout.columnSpan: choice.columns === 2 && !choice.isGone ? 2 : 1
        icon.name: choice.isGone ? "devices" : "content_copy"
        text: Texts.translate(choice.isGone ? "syncConflictKeepLocal" : "syncConflictKeepBoth")
        onClicked: choice.chosen(choice.isGone ? "local" : "both")
    }
}
