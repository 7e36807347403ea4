import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// A calendar, one month at a time. Answers with the beginning of the chosen day, or with a moment of it.
LayerDialog {
    id: picker

    // The one that it starts with.
    required property date day
    // The days that can be chosen.
    property date first: new Date(new Date().getFullYear() - 1, 0, 1)
    property date last: new Date(new Date().getFullYear() + 10, 0, 1)
    property bool asksTime: false
    readonly property var writing: Qt.locale(Language.code)

    // The one that the keyboard is at, in the month that is shown.
    property date current: day
    readonly property int month: current.getMonth()
    // A week begins on another day elsewhere.
    readonly property date start: {
        const before = (new Date(current.getFullYear(), month, 1).getDay() - writing.firstDayOfWeek + 7) % 7
        return Days.after(new Date(current.getFullYear(), month, 1), -before)
    }

    function isSame(one: date, other: date): bool { return one.toDateString() === other.toDateString() }
    function goTo(day: date) { current = day < first ? first : day > last ? last : day }
    // To the same day of another month, or its last one.
    function turn(months: int) {
        const end = Days.after(new Date(current.getFullYear(), month + months + 1, 1), -1)
        goTo(Days.after(end, Math.min(current.getDate() - end.getDate(), 0)))
    }

    function choose(chosen: date) {
        if (asksTime)
            day = new Date(chosen.getFullYear(), chosen.getMonth(), chosen.getDate(), hour.text, minute.text)
        else
            closeWith(chosen)
    }

    component TimeField: TextInputField {
        property int highest

        width: 64
        padding: 10
        horizontalAlignment: TextInput.AlignHCenter
        selectsOnFocus: true
        validator: IntValidator { bottom: 0; top: highest }
        onEditingFinished: text = text.padStart(2, "0")
    }

    preferredWidth: 360
    contentMargin: 16
    onAboutToShow: goTo(day)
    defaultAction: asksTime ? confirmation : null
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: picker.close()
        },
        TextButton {
            text: Texts.translate("beadTaskToday")
            textWeight: 700
            onClicked: {
                picker.choose(Days.after(new Date(), 0))
                picker.goTo(picker.day)
            }
        },
        FilledButton {
            id: confirmation
            visible: picker.asksTime
            text: Texts.translate("confirm")
            enabled: hour.acceptableInput && minute.acceptableInput
            onClicked: {
                picker.choose(picker.day)
                picker.closeWith(picker.day)
            }
        }
    ]

    RowLayout {
        width: parent.width

        IconButton {
            icon.name: "chevron_left"
            enabled: picker.first < new Date(picker.current.getFullYear(), picker.month, 1)
            text: Texts.translate("beadTaskMonthBefore")
            onClicked: picker.turn(-1)
        }
        Label {
            Layout.fillWidth: true
            text: Texts.translate("beadTaskMonth", {month: picker.writing.standaloneMonthName(picker.month),
                                                    year: String(picker.current.getFullYear())})
            size: 15
            font.weight: 700
            horizontalAlignment: Text.AlignHCenter
        }
        IconButton {
            icon.name: "chevron_right"
            enabled: picker.last >= new Date(picker.current.getFullYear(), picker.month + 1, 1)
            text: Texts.translate("beadTaskMonthAfter")
            onClicked: picker.turn(1)
        }
    }
    Row {
        width: parent.width

        Repeater {
            model: 7

            Label {
                required property int index

                width: days.width / 7
                height: 28
                text: picker.writing.standaloneDayName((picker.writing.firstDayOfWeek + index) % 7, Locale.ShortFormat)
                size: 11.5
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                shrinks: true
            }
        }
    }
    Grid {
        id: days
        width: parent.width
        columns: 7
        Keys.onPressed: event => {
            const steps = new Map([[Qt.Key_Left, -1], [Qt.Key_Right, 1], [Qt.Key_Up, -7], [Qt.Key_Down, 7]])
            const step = steps.get(event.key)
            event.accepted = true
            if (step)
                picker.goTo(Days.after(picker.current, step))
            else if (event.key === Qt.Key_PageUp || event.key === Qt.Key_PageDown)
                picker.turn(event.key === Qt.Key_PageUp ? -1 : 1)
            else
                event.accepted = false
        }

        Repeater {
            model: 42

            BareButton {
                id: cell

                required property int index
                readonly property date day: Days.after(picker.start, index)
                readonly property bool isCurrent: picker.isSame(day, picker.current)
                readonly property bool isChosen: picker.isSame(day, picker.day)

                // The keyboard goes from day to day by itself.
                onIsCurrentChanged: if (isCurrent && days.activeFocus) forceActiveFocus(Qt.TabFocusReason)
                width: days.width / 7
                height: 40
                focusRadius: 19
                focusGap: 0
                focus: isCurrent
                focusPolicy: isCurrent ? Qt.StrongFocus : Qt.ClickFocus
                enabled: day >= picker.first && day <= picker.last
                hoverEnabled: true
                text: day.getDate()
                Accessible.name: day.toLocaleDateString(picker.writing, Locale.LongFormat)
                onClicked: picker.choose(day)

                contentItem: Label {
                    text: cell.text
                    size: 14
                    font.weight: cell.isChosen || picker.isSame(cell.day, new Date()) ? 800 : 400
                    color: cell.isChosen ? AppColors.textOnAccent
                        : picker.isSame(cell.day, new Date()) ? AppColors.accent
                        : cell.day.getMonth() === picker.month ? AppColors.textPrimary : AppColors.textSecondary
                    opacity: cell.enabled ? 1 : 0.4
                    horizontalAlignment: Text.AlignHCenter
                }
                background: Item {
                    Rectangle {
                        anchors.centerIn: parent
                        width: 36
                        height: 36
                        radius: 18
                        color: cell.isChosen ? AppColors.accent : cell.hovered ? AppColors.accentSoft : "transparent"
                    }
                }
            }
        }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: picker.asksTime
        spacing: 8

        TimeField {
            id: hour
            highest: 23
            text: Qt.formatTime(picker.day, "HH")
            Accessible.name: Texts.translate("commonHour")
        }
        Label { anchors.verticalCenter: parent.verticalCenter; text: ":"; size: 18 }
        TimeField {
            id: minute
            highest: 59
            text: Qt.formatTime(picker.day, "mm")
            Accessible.name: Texts.translate("commonMinute")
        }
    }
}
