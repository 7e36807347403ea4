import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A line to write in. It is valid until the page that checks it sets an error text, and `accepted` tells of Enter.
T.TextField {
    id: field

    property ColorScheme scheme: AppColors
    property string label
    property alias labelIsTitle: caption.isTitle
    property alias isRequired: caption.isRequired
    property alias errorText: foot.errorText
    property real size: 16
    property string iconName
    property real iconSize: 20
    property color iconColor: scheme.textSecondary
    // Controls at the end of the line.
    property alias trailing: end.data

    // Returns what may stay of a piece of text, such as `text => text.replace(/\D/g, "")`.
    property alias filter: inputFilter.rule
    property alias lengthLimit: inputFilter.lengthLimit
    property bool showsCounter: false
    // For numbers and the like: whoever comes to write replaces what is there.
    property bool selectsOnFocus: false

    // For passwords and the like, with an eye to look at them.
    property bool secret: false
    property bool textHidden: secret

    onActiveFocusChanged: if (activeFocus && selectsOnFocus) Qt.callLater(selectAll) // a press would place the caret
    onTextEdited: inputFilter.apply()
    onPreeditTextChanged: inputFilter.apply()
    InputFilter { id: inputFilter; field: field }
    TextMenu { text: field }

    implicitWidth: 240
    implicitHeight: topInset + 1.5 * size + 2 * padding + bottomInset
    topInset: label !== "" ? caption.height + 6 : 0
    bottomInset: foot.visible ? foot.height + 4 : 0
    padding: 16
    // Aligned to the top, the text keeps its place when letters of another script come in.
    topPadding: topInset + (background.height - 1.15 * size) / 2
    bottomPadding: 0
    verticalAlignment: TextInput.AlignTop
    leftPadding: iconName !== "" ? Math.max(44, 2 * padding + iconSize - 4) : padding
    rightPadding: end.width > 0 ? Math.max(44, end.width + 4) : padding

    font: Theme.font(size)
    color: enabled ? scheme.textPrimary : Qt.alpha(scheme.textPrimary, 0.38)
    placeholderTextColor: scheme.textSecondary
    selectionColor: Qt.alpha(scheme.accent, 0.4)
    selectedTextColor: color
    selectByMouse: true
    autoScroll: activeFocus // else a long text would show its end
    hoverEnabled: true
    echoMode: textHidden ? TextInput.Password : TextInput.Normal
    passwordCharacter: "•"
    cursorDelegate: TextCaret { shown: field.cursorVisible; size: field.size; color: field.scheme.accent }
    Accessible.name: label || placeholderText
    Speech.text: errorText
    Keys.onPressed: event => {
        event.accepted = secret && event.key === Qt.Key_F8 && event.modifiers === Qt.AltModifier
        if (event.accepted)
            textHidden = !textHidden
    }

    background: FieldFrame {
        scheme: field.scheme
        focused: field.activeFocus
        hovered: field.hovered
        invalid: field.errorText !== ""
    }

    FieldLabel {
        id: caption
        scheme: field.scheme
        text: field.label
        isFocused: field.activeFocus
        isInvalid: field.errorText !== ""
    }
    Icon {
        x: (field.leftPadding - width) / 2
        y: field.topInset + (field.background.height - height) / 2
        visible: name !== ""
        name: field.iconName
        size: field.iconSize
        color: field.iconColor
    }
    Label { // the hint
        x: field.leftPadding
        y: field.topInset
        width: field.width - field.leftPadding - field.rightPadding
        height: field.background.height
        visible: field.length === 0 && field.preeditText === ""
        text: field.placeholderText
        size: field.size
        leading: 1.5
        color: field.placeholderTextColor
        elide: Text.ElideRight
        shrinks: true
    }
    Row {
        id: end
        anchors { right: parent.right; rightMargin: 4 }
        y: field.topInset + (field.background.height - height) / 2

        LaterView {
            visible: field.secret
            sourceComponent: IconButton {
                icon.name: field.textHidden ? "visibility_off" : "visibility"
                iconSize: 18
                focusPolicy: Qt.NoFocus // Tab leads to the next field, as Enter does
                text: Texts.translate(field.textHidden ? "commonShowPassword" : "commonHidePassword") + " (Alt + F8)"
                onClicked: field.textHidden = !field.textHidden
            }
        }
    }
    FieldFoot {
        id: foot
        scheme: field.scheme
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        length: field.length
        lengthLimit: field.showsCounter ? field.lengthLimit : 0
    }
}
