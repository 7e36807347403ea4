import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Account

// A field of an AccountForm for a few lines.
T.TextArea {
    id: field

    required property AccountForm form // the page of a dialog may take it away before the dialog has closed
    required property string name
    property real size: 14
    property alias lengthLimit: inputFilter.lengthLimit
    readonly property string fault: form?.faults[name] ?? ""

    implicitHeight: Math.max(3 * 1.5 * size, contentHeight) + topPadding + bottomPadding
    padding: 14
    bottomInset: foot.height + 4
    bottomPadding: padding + bottomInset
    text: form?.typed[name] ?? ""
    Component.onCompleted: cursorPosition = length
    onTextChanged: {
        inputFilter.apply()
        form?.type(name, text)
    }

    font: Theme.font(size)
    color: AppColors.textPrimary
    selectionColor: Qt.alpha(AppColors.accent, 0.4)
    selectedTextColor: color
    selectByMouse: true
    hoverEnabled: true
    wrapMode: TextEdit.Wrap
    textFormat: TextEdit.PlainText
    cursorDelegate: TextCaret { shown: field.cursorVisible; size: field.size }
    Keys.priority: Keys.BeforeItem // else the text would get a tab
    Keys.onTabPressed: nextItemInFocusChain(true).forceActiveFocus(Qt.TabFocusReason)
    Keys.onBacktabPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
    Accessible.name: placeholderText
    Accessible.description: faultLabel.text

    background: FieldFrame {
        focused: field.activeFocus
        hovered: field.hovered
        invalid: field.fault !== ""
    }

    InputFilter { id: inputFilter; field: field }
    TextMenu { text: field }
    Connections {
        target: field.form
        function onRefused(name) {
            if (name === field.name)
                field.forceActiveFocus(Qt.OtherFocusReason)
        }
    }
    Label { // the hint
        x: field.leftPadding
        y: field.topPadding
        width: field.width - 2 * x
        visible: field.length === 0 && field.preeditText === ""
        text: field.placeholderText
        size: field.size
        color: AppColors.textSecondary
        elide: Text.ElideRight
    }
    Row {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }

        Label {
            id: faultLabel
            width: parent.width - counter.width
            text: field.fault ? Texts.translate(field.fault) : ""
            size: 12
            color: AppColors.danger
            wrapMode: Text.Wrap
        }
        Label {
            id: counter
            text: field.length + "/" + field.lengthLimit
            size: 12
            color: AppColors.textSecondary
        }
    }
}
