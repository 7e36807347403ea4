import QtQuick
import Tessellane.Components

// Offers a few options, each {value, icon, label, description}. Answers with the value of the chosen one. Without
// options it only tells something.
LayerDialog {
    id: question

    property string message
    property var options: []

    contentSpacing: 12
    defaultAction: options.length ? null : closeButton
    actions: TextButton {
        id: closeButton
        text: Texts.translate(question.options.length ? "cancel" : "confirm")
        onClicked: question.close()
    }

    Label {
        width: parent.width
        text: question.message
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Repeater {
        model: question.options

        OptionCard {
            required property var modelData

            width: parent.width
            icon.name: modelData.icon
            text: modelData.label
            description: modelData.description
            onClicked: question.closeWith(modelData.value)
        }
    }
}
