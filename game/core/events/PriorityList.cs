using System.Collections;

namespace Talmoria;

/// <summary>A list that stays in ascending order; a new element comes before its equals, but behind them at the end of a list that begins lower.</summary>
public sealed class PriorityList<T> : IEnumerable<T>
    where T : IComparable<T>
{
    private readonly List<T> data;

    public PriorityList() => data = [];

    public PriorityList(PriorityList<T> other) => data = [.. other.data];

    public int Count => data.Count;

    public T this[int index] => data[index];

    public void Add(T item)
    {
        if (data.Count == 0 || item.CompareTo(data[0]) <= 0)
        {
            data.Insert(0, item);
            return;
        }
        if (item.CompareTo(data[^1]) >= 0)
        {
            data.Add(item);
            return;
        }
        var low = 0;
        var high = data.Count - 1;
        while (low < high - 1)
        {
            var middle = (low + high) / 2;
            if (item.CompareTo(data[middle]) <= 0) high = middle;
            else low = middle;
        }
        data.Insert(low + 1, item);
    }

    public PriorityList<T> Copy() => new(this);

    public bool Exists(Predicate<T> match) => data.Exists(match);

    public T? Find(Predicate<T> match) => data.Find(match);

    public T? FindLast(Predicate<T> match) => data.FindLast(match);

    public bool Contains(T item) => data.Contains(item);

    public bool Remove(T item) => data.Remove(item);

    public void RemoveAt(int index) => data.RemoveAt(index);

    public int RemoveAll(Predicate<T> match) => data.RemoveAll(match);

    public void Clear() => data.Clear();

    public override string ToString() => string.Concat(data.Select(item => item + " "));

    public IEnumerator<T> GetEnumerator() => data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
