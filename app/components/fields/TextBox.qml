import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A field for a few lines. It grows with its text.
T.TextArea {
    id: field

    property real size: 14
    property int fewestLines: 3
    property alias lengthLimit: inputFilter.lengthLimit
    property bool invalid: false

    implicitHeight: Math.max(fewestLines * 1.5 * size, contentHeight) + topPadding + bottomPadding
    padding: 14
    bottomPadding: padding + bottomInset
    onTextChanged: inputFilter.apply()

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

    background: FieldFrame {
        focused: field.activeFocus
        hovered: field.hovered
        invalid: field.invalid
    }

    InputFilter { id: inputFilter; field: field }
    TextMenu { text: field }
    Label { // the hint
        x: field.leftPadding
        y: field.topPadding
        width: field.width - 2 * x
        visible: field.length === 0 && field.preeditText === ""
        text: field.placeholderText
        size: field.size
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
        maximumLineCount: field.fewestLines
        elide: Text.ElideRight
    }
}
