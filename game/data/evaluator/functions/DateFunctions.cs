/*
 * Shifts date-times, takes them apart and measures the time between them. Three base classes read
 * the parameters, pass nulls on and convert the rest with ToDateTime, so a date may also come as a
 * text. Each concrete function only supplies its name and a lambda for the one step that differs.
 */
namespace Hollowmere;

/// <summary>Adds an amount to a date-time; null on either side stays null.</summary>
public abstract class DateAdditionFunction(string name, Func<DateTime, Value, DateTime> add) : FunctionBase(name, 2)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var date = arguments[0];
        var amount = arguments[1];
        // The type in default(Value) matters: a bare default would take the type of the other
        // branch and give the earliest DateTime instead of null. A result outside the range of
        // DateTime throws ArgumentOutOfRangeException.
        return date.IsNull || amount.IsNull ? default(Value) : add(date.ToDateTime(), amount);
    }
}

/// <summary>
/// Fractions count: 1.5 days move the date by 36 hours.
/// </summary>
public sealed class AddDaysFunction() : DateAdditionFunction("AddDays", (date, amount) => date.AddDays(amount.ToDouble()));

public sealed class AddHoursFunction()
    : DateAdditionFunction("AddHours", (date, amount) => date.AddHours(amount.ToDouble()));

public sealed class AddMillisecondsFunction()
    : DateAdditionFunction("AddMilliseconds", (date, amount) => date.AddMilliseconds(amount.ToDouble()));

public sealed class AddMinutesFunction()
    : DateAdditionFunction("AddMinutes", (date, amount) => date.AddMinutes(amount.ToDouble()));

/// <summary>
/// Months are whole, so ToInt rounds the amount first, and 2.5 becomes 2. If the target month is
/// too short, its last day is used: January 31 plus one month is the last day of February.
/// </summary>
public sealed class AddMonthsFunction()
    : DateAdditionFunction("AddMonths", (date, amount) => date.AddMonths(amount.ToInt()));

public sealed class AddSecondsFunction()
    : DateAdditionFunction("AddSeconds", (date, amount) => date.AddSeconds(amount.ToDouble()));

/// <summary>
/// Rounds like AddMonths. February 29 becomes February 28 when the target year is no leap year.
/// </summary>
public sealed class AddYearsFunction()
    : DateAdditionFunction("AddYears", (date, amount) => date.AddYears(amount.ToInt()));

/// <summary>One part of a date-time as a whole number; null stays null.</summary>
public abstract class DatePartFunction(string name, Func<DateTime, int> part) : FunctionBase(name, 1)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var date = arguments[0];
        // A bare default would be the int 0 here, which can't be told from a real part such as
        // hour 0.
        return date.IsNull ? default(Value) : part(date.ToDateTime());
    }
}

public sealed class DayOfFunction() : DatePartFunction("DayOf", date => date.Day);

public sealed class HourOfFunction() : DatePartFunction("HourOf", date => date.Hour);

/// <summary>
/// Only the part within the second, from 0 to 999.
/// </summary>
public sealed class MillisecondOfFunction() : DatePartFunction("MillisecondOf", date => date.Millisecond);

public sealed class MinuteOfFunction() : DatePartFunction("MinuteOf", date => date.Minute);

public sealed class MonthOfFunction() : DatePartFunction("MonthOf", date => date.Month);

public sealed class SecondOfFunction() : DatePartFunction("SecondOf", date => date.Second);

public sealed class YearOfFunction() : DatePartFunction("YearOf", date => date.Year);

/// <summary>The time from a start to an end in one unit, with fractions; null on either side stays null.</summary>
public abstract class DateDifferenceFunction(string name, Func<TimeSpan, double> unit) : FunctionBase(name, 2)
{
    protected override Value Evaluate(Arguments arguments)
    {
        var start = arguments[0];
        var end = arguments[1];
        // Negative when the end lies before the start.
        return start.IsNull || end.IsNull ? default(Value) : unit(end.ToDateTime() - start.ToDateTime());
    }
}

/// <summary>
/// The Total properties give the whole span in one unit, so 36 hours are 1.5 days. TimeSpan.Days
/// would give only 1.
/// </summary>
public sealed class DaysBetweenFunction() : DateDifferenceFunction("DaysBetween", time => time.TotalDays);

public sealed class HoursBetweenFunction() : DateDifferenceFunction("HoursBetween", time => time.TotalHours);

public sealed class MillisecondsBetweenFunction()
    : DateDifferenceFunction("MillisecondsBetween", time => time.TotalMilliseconds);

public sealed class MinutesBetweenFunction() : DateDifferenceFunction("MinutesBetween", time => time.TotalMinutes);

public sealed class SecondsBetweenFunction() : DateDifferenceFunction("SecondsBetween", time => time.TotalSeconds);
