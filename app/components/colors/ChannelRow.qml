import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// One of the numbers that make up a colour, to drag or to write.
RowLayout {
    id: row

    required property int level
    required property string letter
    required property string name
    required property color color

    signal moved(level: int)

    spacing: 8

    Rectangle {
        implicitWidth: 24
        implicitHeight: 24
        color: row.color

        Label { anchors.centerIn: parent; text: row.letter; size: 12; font.weight: 900; color: "white" }
    }
    Slider {
        Layout.fillWidth: true
        implicitHeight: 32
        color: row.color
        to: 255
        stepSize: 1
        text: row.name
        value: row.level
        onMoved: row.moved(value)
    }
    TextInputField {
        Layout.preferredWidth: 60
        padding: 6
        size: 13
        lengthLimit: 3
        selectsOnFocus: true
        inputMethodHints: Qt.ImhDigitsOnly
        horizontalAlignment: TextInput.AlignHCenter
        filter: text => text.replace(/\D/g, "").replace(/^\d{3,}$/, digits => Math.min(digits, 255))
        text: row.level
        Accessible.name: row.name
        onTextEdited: if (text !== "") row.moved(Number(text))
        onEditingFinished: text = Qt.binding(() => row.level)
    }
}
